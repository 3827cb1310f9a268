/** All that we use of it. */
declare module 'react-dom' {
  export function createPortal(
    children: import('react').ReactNode,
    place: Element,
  ): import('react').ReactPortal;
}
