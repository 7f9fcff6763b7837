--- How many things for the lab's barn these packages may bring. None on the sample farm.
function getLuckyPackageMaxRareObjNumber() return 0 end
