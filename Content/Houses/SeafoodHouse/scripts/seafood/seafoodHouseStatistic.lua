-- A tap on the bubble above the seafood house.

require("seafood/launcher")

function showSeafoodStatisticLayer() openSeafoodHouseLayerForFish() end
