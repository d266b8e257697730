/** Acts as if the user had clicked a link with these properties. */
export function followLink(properties: Partial<Pick<HTMLAnchorElement, 'href' | 'target' | 'rel' | 'download'>>) {
  const link = Object.assign(document.createElement('a'), properties);
  document.body.append(link);
  link.click();
  link.remove();
}
