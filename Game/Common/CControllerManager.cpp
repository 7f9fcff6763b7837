#include "Game/Common/CControllerManager.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Application/ABTestController.h"
#include "Game/FarmScene/CSceneManager.h"
#include "Game/Notice/CNoticeCenter.h"
#include "Game/SecondFarm/CSecondFarmController.h"
#include "Game/ThirdFarm/CThirdFarmController.h"
#include "Game/UI/Panel/CNodeQueueManager.h"

// The order in which the controllers come is part of how the game starts.
CControllerManager::CControllerManager()
    : m_nodeQueueManager(new CNodeQueueManager), m_secondFarmController(new CSecondFarmController),
      m_thirdFarmController(new CThirdFarmController), m_noticeCenter(new CNoticeCenter),
      m_sceneManager(new CSceneManager)
{
    NOT_BUILT_YET;
}

CControllerManager::~CControllerManager() = default;

ABTestController* CControllerManager::getABTestController()
{
    if (!m_abTestController)
        m_abTestController = std::make_shared<ABTestController>();
    return m_abTestController.get();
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
