-- The sample farm has no scripts for the search on the farm. Whoever asks gets the answer of a farm without.

function showListItems()
    sayMissing()
end
