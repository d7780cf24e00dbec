import { storedText } from '@/platform/storage'

/** "1": the person came by the code that leads to the app. */
export const appCodeEntry = storedText('is_scan_code_to_app')
