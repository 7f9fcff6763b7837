-- The sample farm has no scripts for the piggy bank. Whoever asks gets the answer of a farm without.

function launchPiggyBankHUDIconLayer() end
function launchPiggyBankMainLayer()
    sayMissing()
end
