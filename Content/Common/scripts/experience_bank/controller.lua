-- The sample farm has no scripts for the bank of experience. Whoever asks gets the answer of a farm without.

--- Both answers lie in the session's number. With some points claimed, nobody introduces the bank.
function experience_bank_GetClaimedPoints() GlobalData:instance():setTempInt(1) end
function experience_bank_GetCanClaimPoints() GlobalData:instance():setTempInt(0) end
function experience_bank_OpenReward()
    sayMissing()
end
