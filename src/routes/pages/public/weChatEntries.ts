import { storedText } from '@/platform/storage'

/** The mall's sign. */
export const signEntry = storedText('sign')

/** "1": the person came by the code that leads to the app. */
export const appCodeEntry = storedText('is_scan_code_to_app')
