import { phoneServices } from './phoneServices'

/** WeChat's tag for a browser of the demo mall: draws what stands in it, and opens the mini program at a tap. */
class OpenTag extends HTMLElement {
  private isOpening = false

  connectedCallback() {
    this.attachShadow({ mode: 'open' }).innerHTML = this.textContent ?? ''
    this.addEventListener('click', this.open)
  }

  private readonly open = async () => {
    if (this.isOpening) return
    this.isOpening = true
    const target = { appId: this.getAttribute('appid') ?? '', path: this.getAttribute('path') ?? '' }
    await phoneServices.openMiniProgram(target)
    this.isOpening = false
    this.dispatchEvent(new Event('launch'))
  }
}

/** Inside WeChat the tag `wx-open-launch-weapp` is there; elsewhere it can only be played. */
export function playOpenTag() {
  if (__IS_DEMO__ && !window.wx && !customElements.get('wx-open-launch-weapp'))
    customElements.define('wx-open-launch-weapp', OpenTag)
}
