-- The sample farm has no scripts for the care for friendship trees. Whoever asks gets the answer of a farm without.

function CFT_GetHelpMaxCount() return 0 end
function CFT_RefreshTreeState() end
function CFT_CanUseMaterialAddExp() return 0 end
function CFT_UseItemAddExp() end
function CFT_GetTreeLevel() return 0 end
function CFT_GetUpgradeRemainingTime() return 0 end
function CFT_GetUpfradeRemainingPercentage() return 0 end

function CFT_OnClickedFriendTree()
    sayMissing()
end
