/** Stand in for a picture or a video's still that has no hash of its own. */
export const DEFAULT_BLUR_HASH = "LGQlzU~qof?H~qoffRofoffRfQfQ";
export const DEFAULT_VIDEO_BLUR_HASH = "L15q*6s:0Ms:%Lj@R*j@4pay%1ay";
