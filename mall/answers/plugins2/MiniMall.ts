import './MiniMall/goods'
import './MiniMall/forms'
import './MiniMall/orders'
