-- The sample farm has no scripts for the list of upgrades. Whoever asks gets the answer of a farm without.

function machine_showGuide() end
function ShowAllMachineUpgradeLayer()
    sayMissing()
end
