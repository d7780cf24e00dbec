/*
 * Serves the scale's home view within the add-on's tab bar.
 */
import ScaleHome from './ScaleHome.vue'
import { withTabBar } from './withTabBar'

export default withTabBar(ScaleHome)
