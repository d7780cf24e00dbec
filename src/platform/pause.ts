/** Goes on though its page is closed: what ends with a page belongs to `page.later`. */
export const pause = (ms: number) => new Promise<undefined>((resolve) => setTimeout(resolve, ms))
