-- The sample farm has no scripts for the privileges of friends. Whoever asks gets the answer of a farm without.

function showBuddyPrivilegeLayer()
    sayMissing()
end
