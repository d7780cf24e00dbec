import './GroupRush/goods'
import './GroupRush/orders'
import './GroupRush/rewards'
