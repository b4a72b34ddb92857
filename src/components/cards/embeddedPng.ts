/** The PNG data address inside an icon document that merely wraps a bitmap. */
export const embeddedPng = (document: string) => /data:image\/png;base64,[^"]*/.exec(document)?.[0].replace(/\s/g, '');
