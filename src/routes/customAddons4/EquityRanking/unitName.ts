/** Malls may call a unit what they like. */
export const unitName = (customName?: string) => customName || '股权'
