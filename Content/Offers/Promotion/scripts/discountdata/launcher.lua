-- This script is run to open the panel of offers.
require("discountdata/PromotionLayerImp")

showPromotionPanel(false)
