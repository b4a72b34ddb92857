/** The stand-in serves the page itself, so one build works on any port. */
export const standInOrigin = window.location.origin;
