-- The sample farm has no scripts for the orders of the notice board.

function showSheepOrderLayer() sayMissing() end
function onUseOrderRefreshToken() end
