-- The sample farm has no scripts for the bank of experience. Whoever asks gets the answer of a farm without.

function experience_bank_GetClaimedPoints() end
function experience_bank_GetCanClaimPoints() end
function experience_bank_OpenReward()
    sayMissing()
end
