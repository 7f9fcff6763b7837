--- Further buttons at the right edge of the farm: there are none.
function createHUDLayerRightBtns() end
