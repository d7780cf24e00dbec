/*
 * Serves the personal centre within the same tab bar.
 */
import PersonalCentre from '../PersonalCentre.vue'
import { withTabBar } from '../withTabBar'

export default withTabBar(PersonalCentre)
