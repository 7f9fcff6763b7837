-- The sample farm has no scripts for the piggy bank. Whoever asks gets the answer of a farm without.

function onCheckPiggyBank() return false end
function getStartAndEndLevel() return 0, 0 end
function addPiggyBankRcRecord() end
function onPiggyBankPurchasedSuccess() end
function isNewPiggyBankOpen() return false end
function experienceAddedCallBackForPiggyBank() end
