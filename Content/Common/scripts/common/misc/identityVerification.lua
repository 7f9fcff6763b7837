-- The sample farm has no scripts for identity checks. Whoever asks gets the answer of a farm without.

function IdentityVerification_startVerify() end
