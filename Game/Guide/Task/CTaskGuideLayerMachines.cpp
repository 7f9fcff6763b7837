/*
 * Leads the player to a machine on the farm in numbered steps. Even steps act, while odd ones mean
 * that a camera move or a wait is under way, so an update arriving then does nothing.
 * updateFeedCow brings the camera over, branches on what the machine is doing and hands the
 * waiting to schedule methods through scheduleWait. The machine is looked up afresh on each
 * update, and the guide is dismissed once it can't be found.
 */
#include "Game/Guide/Task/CTaskGuideLayer.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Game/Application/GameApplication.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Map/CGameMapHelper.h"
#include "Game/MapObject/AreaBase.h"
#include "Game/MapObject_Machine/MachineOutput.h"
#include "Game/MapObject_Machine/MakerUI.h"

namespace
{
constexpr float moveSeconds = 0.5f;
constexpr float slotRadius = 30;

bool hasProducts(AreaBase& machine)
{
    // The cast gives null for a machine that isn't a MakerUI; that counts as having no products,
    // and so does a maker without an output.
    const auto* const maker = dynamic_cast<MakerUI*>(&machine);
    return maker && maker->getMachineOutput() && maker->getMachineOutput()->getCurrentProductNum() > 0;
}
}

void CTaskGuideLayer::updateChangeOutputSelector()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::waitFocusJamMaterialSlector()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::updateFeedCow()
{
    AreaBase* const machine = findMachine();
    if (!machine)
        return dismiss();
    switch (m_nStep)
    {
    case 0:
        return moveCameraTo(*machine);
    case 2:
        if (hasProducts(*machine))
            m_nStep = 6;
        else if (machine->remainingProcessingTimeInPercentage() >= 100)
        {
            // At 100 percent nothing is in the works, so the input slot is shown and the wait
            // lasts until the percentage drops below 100.
            ++m_nStep;
            pointAt(machine->getMachineInputScreenPositon(0), slotRadius);
            return scheduleWait(&CTaskGuideLayer::scheduleForRemainingTime);
        }
        else
            m_nStep = 4;
        // Steps 6 and 4 have nothing to wait for, so the step just chosen is run at once.
        return updateStep();
    case 4:
        ++m_nStep;
        return scheduleWait(&CTaskGuideLayer::scheduleShowStatusUI);
    case 6:
        ++m_nStep;
        pointAt(machine->getMachineOutputScreenPosition(), slotRadius);
        return scheduleWait(&CTaskGuideLayer::scheduleForFinishFirstSubTask);
    case 8:
        showArrow(m_pntTaskIconPositon, false, true);
        return closeGuide();
    default:
        return;
    }
}

/// By its own number, or as what makes the item. Null when it isn't on the farm.
AreaBase* CTaskGuideLayer::findMachine() const
{
    AreaBase* const producer = CGameMapHelper::getArea(m_nProducerId);
    return producer ? producer : CGameMapHelper::getArea(m_nItemId);
}

void CTaskGuideLayer::moveCameraTo(AreaBase& machine)
{
    ++m_nStep;
    GameUtil::gameSceneMoveToMapPos(findCentre(&machine), {0.5f, 0.5f},
                                    getApp()->getGraphicsContext()->adjustedScale(0.8f), moveSeconds,
                                    {this, &CTaskGuideLayer::sceneMoveCallback});
}

void CTaskGuideLayer::updateAddMilkToCheeseMachine()
{
    AreaBase* const machine = findMachine();
    if (!machine)
        return dismiss();
    // Pointing leaves the step at 2, so a further update points at the slot again.
    if (m_nStep == 0)
        moveCameraTo(*machine);
    else if (m_nStep == 2)
        pointAt(machine->getMachineInputScreenPositon(0), slotRadius);
}

void CTaskGuideLayer::updateProductItemFromMachine()
{
    NOT_BUILT_YET;
}
