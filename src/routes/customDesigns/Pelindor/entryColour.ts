/** Buttons, ticks and links of the pages on which a shop joins. */
export const entryColour = '#1D0373'
