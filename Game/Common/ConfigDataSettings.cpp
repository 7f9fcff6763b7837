#include "Game/Common/ConfigData.h"

#include "Engine/Platform/NotBuiltYet.h"

void ConfigData::setIsPlantMatureNotificationEnabled(bool)
{
    NOT_BUILT_YET;
}

void ConfigData::setIsTreeMatureNotificationEnabled(bool)
{
    NOT_BUILT_YET;
}

void ConfigData::setIsFishingPierNotificationEnabled(bool)
{
    NOT_BUILT_YET;
}

void ConfigData::setIsSeafoodHouseNotificationEnabled(bool)
{
    NOT_BUILT_YET;
}

void ConfigData::setIsBeautyShopNotificationEnabled(bool)
{
    NOT_BUILT_YET;
}

void ConfigData::setIsPowerNotificationEnabled(bool)
{
    NOT_BUILT_YET;
}

void ConfigData::setIsCollectableItemNotificationEnabled(bool)
{
    NOT_BUILT_YET;
}

void ConfigData::setIsBatchProducingNotificationEnabled(bool)
{
    NOT_BUILT_YET;
}

void ConfigData::setIsCleanDecoFbNotificationEnabled(bool)
{
    NOT_BUILT_YET;
}

void ConfigData::setIsProductionHouseNotificationEnabled(bool)
{
    NOT_BUILT_YET;
}

void ConfigData::setIsHelicopterNotificationEnabled(bool)
{
    NOT_BUILT_YET;
}

void ConfigData::setIsGalleryNotificationEnabled(bool)
{
    NOT_BUILT_YET;
}

void ConfigData::setIsMysteryCoinShopNotificationEnabled(bool)
{
    NOT_BUILT_YET;
}

void ConfigData::setIsGardenNotificationEnabled(bool)
{
    NOT_BUILT_YET;
}

bool ConfigData::getIsEnableActivityTimeOutAlert() const
{
    NOT_BUILT_YET;
    return false;
}

void ConfigData::setIsEnableActivityTimeOutAlert(bool)
{
    NOT_BUILT_YET;
}

bool ConfigData::getShowNpcAndPetInNeighbor() const
{
    NOT_BUILT_YET;
    return false;
}

void ConfigData::setShowNpcAndPetInNeighbor(bool)
{
    NOT_BUILT_YET;
}

bool ConfigData::getNeedGuideMaterial() const
{
    NOT_BUILT_YET;
    return false;
}

void ConfigData::setNeedGuideMaterial(bool)
{
    NOT_BUILT_YET;
}

bool ConfigData::getIsCombineMessage() const
{
    NOT_BUILT_YET;
    return false;
}

void ConfigData::setIsCombineMessage(bool)
{
    NOT_BUILT_YET;
}

bool ConfigData::getKitchenAutoSwitchEnabled() const
{
    NOT_BUILT_YET;
    return false;
}

void ConfigData::setKitchenAutoSwitchEnabled(bool)
{
    NOT_BUILT_YET;
}

bool ConfigData::getIsBreedingNotificationEnabled() const
{
    NOT_BUILT_YET;
    return false;
}

void ConfigData::setIsBreedingNotificationEnabled(bool)
{
    NOT_BUILT_YET;
}

bool ConfigData::getIsCommunityNotificationEnabled() const
{
    NOT_BUILT_YET;
    return false;
}

void ConfigData::setIsCommunityNotificationEnabled(bool)
{
    NOT_BUILT_YET;
}

bool ConfigData::getIsPetNewMatchOpend() const
{
    NOT_BUILT_YET;
    return false;
}

void ConfigData::setIsPetNewMatchOpend(bool)
{
    NOT_BUILT_YET;
}

bool ConfigData::getIsPetAutoDigChestOpend() const
{
    NOT_BUILT_YET;
    return false;
}

void ConfigData::setIsPetAutoDigChestOpend(bool)
{
    NOT_BUILT_YET;
}

bool ConfigData::getIsShowingInfoToNeighbor() const
{
    NOT_BUILT_YET;
    return false;
}

void ConfigData::setIsShowingInfoToNeighbor(bool)
{
    NOT_BUILT_YET;
}

bool ConfigData::getAlwaysAutoParticipateFarmCom() const
{
    NOT_BUILT_YET;
    return false;
}

void ConfigData::setAlwaysAutoParticipateFarmCom(bool)
{
    NOT_BUILT_YET;
}

bool ConfigData::getIsShowVavuzuHouseExterior() const
{
    NOT_BUILT_YET;
    return false;
}

void ConfigData::setShowVavuzuHouseExterior(bool)
{
    NOT_BUILT_YET;
}

bool ConfigData::getIsShowAdBalloon() const
{
    NOT_BUILT_YET;
    return false;
}

void ConfigData::setShowAdBalloon(bool)
{
    NOT_BUILT_YET;
}

bool ConfigData::getIsProductionHouseAutoSwitchEnabled() const
{
    NOT_BUILT_YET;
    return false;
}

void ConfigData::setIsProductionHouseAutoSwitchEnabled(bool)
{
    NOT_BUILT_YET;
}

bool ConfigData::getWillAlertOnNonWifiDownload() const
{
    NOT_BUILT_YET;
    return false;
}

void ConfigData::setWillAlertOnNonWifiDownload(bool)
{
    NOT_BUILT_YET;
}
