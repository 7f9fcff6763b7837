#include "Game/Common/CControllerManager.h"
#include "Engine/Platform/NotBuiltYet.h"

CControllerManager::~CControllerManager() = default;

CControllerManager::CControllerManager()
{
    NOT_BUILT_YET;
}

void CControllerManager::save()
{
    NOT_BUILT_YET;
}

WarehouseController* CControllerManager::getWarehouseController() const
{
    NOT_BUILT_YET;
    return nullptr;
}

MapTileController* CControllerManager::getMapTileController(int) const
{
    NOT_BUILT_YET;
    return nullptr;
}

CMysteryStoreController* CControllerManager::getMysteryStoreController() const
{
    NOT_BUILT_YET;
    return nullptr;
}

LabBarnController* CControllerManager::getLabBarnController() const
{
    NOT_BUILT_YET;
    return nullptr;
}

COnlineGiftPackageController* CControllerManager::getOnlineGiftPackageController() const
{
    NOT_BUILT_YET;
    return nullptr;
}

ABTestController* CControllerManager::getABTestController()
{
    NOT_BUILT_YET;
    return nullptr;
}
