-- The sample farm has no scripts for offers of gems. Whoever asks gets the answer of a farm without.

function showRcInequacyPanel()
    sayMissing()
end
