-- These scripts keep nothing of the VIP programme that would have to be dropped.

function clearVipData() end
