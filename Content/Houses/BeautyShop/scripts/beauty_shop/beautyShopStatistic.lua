-- The sample farm has no scripts for the beauty shop's recipes. Whoever asks gets the answer of a farm without.

function showStatisticLayer()
    sayMissing()
end
