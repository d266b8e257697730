import { serviceHosts } from '../../services/serviceHosts.ts';

const picture = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 300 100" preserveAspectRatio="xMidYMid slice"><path fill="#e9efe6" d="M0 0h300v100H0z"/><path d="M0 30h300M0 75l300-20M60 0v100M150 0l20 100M250 0v100" stroke="#fff" stroke-width="6"/><circle cx="150" cy="50" r="6" fill="#d93a2f"/></svg>`;

/** Shows the same small map for every place, for examples and tests without a server. */
export function previewMap() {
  // The query string ends up behind the "#", where it has no effect.
  serviceHosts.maps = `data:image/svg+xml,${encodeURIComponent(picture)}#`;
}
