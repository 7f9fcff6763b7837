-- The sample farm has no scripts for the move of accounts. Whoever asks gets the answer of a farm without.

function NeedShowTransferIcon() return false end
function OnTransferButtonClicked() end
