import { defineAsyncComponent } from 'vue'

/** Blocks that open over the page instead of standing in it, in the order of their turns. */
export const popupBlocks = {
  'popup-advertisement': defineAsyncComponent(() => import('./popups/diyAlert.vue')),
  'bargain-popup': defineAsyncComponent(() => import('./popups/diyBargainPopup.vue')),
  'invitation-bonus': defineAsyncComponent(() => import('./popups/diyInvitationPopup.vue')),
}
