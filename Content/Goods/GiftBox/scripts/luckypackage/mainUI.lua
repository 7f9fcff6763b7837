--- The question mark beside an offer says the same of all packages.
function setStoreID() end
