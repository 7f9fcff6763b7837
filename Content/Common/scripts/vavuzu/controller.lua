-- The sample farm has no scripts for the furnished house. Whoever asks gets the answer of a farm without.

function vavuzU_OnRecieveNewMsg() end
function vavuzU_OnMsgOpened() end
function vavuzu_onTouchedFurniture() end
function vavuzu_applyTheme() return 1 end
function vavuzu_sellMapObject() end
function vavuzu_houseMapSetUpFloatObj() end
function vavuzu_showRegisterFx() end
function vavuzu_hideRegisterFx() end
function vavuzu_getFurnitureCountOnMap() return 0 end
function vavuzu_getRoomPoint() return 0 end
function vavuzu_useGift() end
function vavuzu_onFurniturePurchased() end
function vavuzu_guideStore() end
function show_vavuzu_house_exterior() end
function vavuzu_onHouseSettingChanged() end
