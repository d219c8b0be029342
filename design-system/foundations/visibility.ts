/** Tells whether any of the element is in view: at once, and when it comes, goes, or is there in full. The answer ends it. */
export function observeVisibility(element: Element, report: (isVisible: boolean) => void): () => void {
  const observer = new IntersectionObserver((entries) => entries.forEach((entry) => report(entry.isIntersecting)), {
    threshold: [0, 1],
  });
  if (element.isConnected) observer.observe(element);
  return () => observer.disconnect();
}
