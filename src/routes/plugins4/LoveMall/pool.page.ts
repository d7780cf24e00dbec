/*
 * Serves the PetPool component as a page wrapped in withNewTabbar.
 */
import { withNewTabbar } from './newTabbar'
import PetPool from './PetPool.vue'

export default withNewTabbar(PetPool)
