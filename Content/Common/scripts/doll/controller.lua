-- The sample farm has no scripts for dolls. Whoever asks gets the answer of a farm without.

function setDollReopenType() end
function Doll_startTutorial() end
function showDollLayerAndGiftRefresh()
    sayMissing()
end
