/** Does what a press of a link with these properties would do. */
export function followLink(properties: Partial<Pick<HTMLAnchorElement, 'href' | 'target' | 'rel' | 'download'>>) {
  const link = Object.assign(document.createElement('a'), properties);
  document.body.append(link);
  link.click();
  link.remove();
}
