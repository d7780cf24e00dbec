/** Goes on though its page is closed: what ends with a page belongs to `page.later`. */
export const pause = (ms: number) => new Promise<undefined>((resolve) => setTimeout(resolve, ms))

/** What another app answers, such as one for payments: nothing after a minute, as it may never do so. */
export const withinMinute = <Answer>(answer: Promise<Answer>) => Promise.race([answer, pause(60_000)])
