/*
 * Shows an introduction as soon as it is created and, when its button is pressed, starts the task
 * guide to the second farm, clears the flag that asked for this guide and removes itself.
 */
#include "Game/Guides/FirstUse/CGuideEnterSecondFarm.h"

#include "Game/Common/CControllerManager.h"
#include "Game/Farm/Island/CSecondFarmController.h"
#include "Game/Guides/CGuideIntroductionLayer.h"
#include "Game/Guides/ShowMe/CTaskGuideLayer.h"

CGuideEnterSecondFarm* CGuideEnterSecondFarm::create()
{
    return engine::make<CGuideEnterSecondFarm>();
}

bool CGuideEnterSecondFarm::init()
{
    if (!Layer::init())
        return false;
    initIntroduceLayer("sf_unlock_tutorial_message2", "sf_unlock_tutorial_button2");
    return true;
}

void CGuideEnterSecondFarm::guideButtonPressed()
{
    // Keeps the guide alive to the end of this method, even if one of the removals drops the last
    // other reference.
    const engine::Ref<CGuideEnterSecondFarm> self(this);
    if (m_pIntroduceLayer)
        m_pIntroduceLayer->removeFromParent();
    m_pIntroduceLayer = nullptr;
    CTaskGuideLayer::show(TaskGuideGoToSecondFarm, 0, 0, 0, 0, 0, 0, "", 1);
    controllers()->getSecondFarmController()->getContext()->setNeedEnterSFGuide(false);
    removeFromParent();
}
