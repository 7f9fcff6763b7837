/*
 * Guides the player through a machine on the farm: choosing what it makes, feeding it, adding to
 * it or collecting from it. Each update method looks the machine up again and does the part that
 * m_nStep names, and the guide is dismissed when no machine is found. Parts that start a camera
 * move or a wait raise the step to an odd number first, and the next step with work to do is an
 * even one. guideToChoice is shared by two of the guides, which tell it the step to go on from
 * once the right choice is set.
 */
#include "Game/Guides/ShowMe/CTaskGuideLayer.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/StoreData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/Shop/Supplies.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Machines/MachineInput.h"
#include "Game/Objects/Machines/MachineOutput.h"
#include "Game/Objects/Machines/MachineProductSelector.h"
#include "Game/Objects/Machines/MakerUI.h"
#include "Game/Objects/NewMachines/NewMachine.h"
#include "Game/Session/Application/GameApplication.h"

#include <algorithm>

namespace
{
constexpr float moveSeconds = 0.5f;
constexpr float slotRadius = 30;

// A machine that isn't a MakerUI, or has no output part, counts as having no products, so
// updateFeedCow goes on to ask for its progress.
bool hasProducts(AreaBase& machine)
{
    const auto* const maker = dynamic_cast<MakerUI*>(&machine);
    return maker && maker->getMachineOutput() && maker->getMachineOutput()->getCurrentProductNum() > 0;
}

/// The last place of the text in a list, -1 for none.
int findText(engine::Object* list, const std::string& text)
{
    // A null list, or one that isn't an array, gives -1 because the cast yields null. The loop
    // doesn't stop at a hit, so a later duplicate wins: looking for "b" in "a", "b", "b" gives 2.
    int found = -1;
    if (const auto* const texts = dynamic_cast<engine::Array*>(list))
        for (int i = 0; i < texts->count(); ++i)
            if (const auto* const entry = dynamic_cast<engine::String*>(texts->objectAtIndex(i));
                entry && entry->text() == text)
                found = i;
    return found;
}

/// Which of its products or materials the machine uses, -1 for none. One that is far behind the wanted one in the list
/// is set back to the first.
int getChoice(AreaBase& object, int wanted)
{
    constexpr int farBehind = 2;
    // Only the first input is asked. The reset changes the machine itself: with wanted 1 the limit
    // is 3, so index 3 stays, while index 4 is set to 0 before it is read back. A MakerUI without
    // inputs falls through to the NewMachine test.
    if (auto* const maker = dynamic_cast<MakerUI*>(&object); maker && !maker->getMachineInputs().empty())
    {
        MachineInput* const input = maker->getMachineInputs().front().get();
        if (input->getCurrentInputMaterialIndex() > wanted + farBehind)
            input->setCurrentInputMaterialIndex(0);
        return input->getCurrentInputMaterialIndex();
    }
    auto* const machine = dynamic_cast<NewMachine*>(&object);
    if (!machine || !machine->getModel())
        return -1;
    if (machine->getOptionIndex() > wanted + farBehind)
        machine->setOptionIndex(0);
    return machine->getOptionIndex();
}
}

// The item's own area is preferred to the producer's, the reverse of findMachine, which is just
// the fallback. The steps run 0, 2 and then either straight to 10 or by way of 4, 6 and 8 when
// another choice has to be made.
void CTaskGuideLayer::updateChangeOutputSelector()
{
    constexpr int stepWhenChosen = 10;
    AreaBase* const wanted = CGameMapHelper::getArea(m_nItemId);
    AreaBase* const machine = wanted ? wanted : findMachine();
    if (!machine)
    {
        offerMachine();
        return dismiss();
    }
    if (m_nStep == 0)
    {
        findMaterial(*machine);
        return moveCameraTo(*machine, {0.5f, 0.3f}, m_fFocusScale);
    }
    // guideToChoice has no case for this step, so it is handled here. Once raised to 11, a further
    // update matches nothing there and leaves the arrow alone.
    if (m_nStep == stepWhenChosen)
    {
        ++m_nStep;
        lightUp({}, 0);
        return showArrow(machine->getMachineInputScreenPositon(m_nInputIndex), true, true);
    }
    guideToChoice(*machine, stepWhenChosen);
}

/// The text of the guide names it, after a colon or alone.
void CTaskGuideLayer::findMaterial(AreaBase& machine)
{
    // If nothing matches, the input stays 0 and m_nOptionIndex keeps the value it had.
    m_nInputIndex = 0;
    if (m_strText.empty())
        return;
    // Without a colon, find gives npos and adding 1 wraps it to 0, so the whole text is taken.
    // With one, "make:flour" gives "flour"; the cut is at the first colon.
    const std::string wanted = m_strText.substr(m_strText.find(':') + 1);
    const engine::Array* const groups = machine.m_areaData->get_all_rawMaterials();
    // The search goes on after a hit, so if two inputs accept the material, the later one is
    // pointed at.
    for (int input = 0; input < groups->count(); ++input)
        if (const int index = findText(groups->objectAtIndex(input), wanted); index >= 0)
        {
            m_nOptionIndex = index;
            m_nInputIndex = input;
        }
}

/// Where the player can get a machine that the farm lacks, unless it belongs to another farm.
void CTaskGuideLayer::offerMachine()
{
    // m_nRetID becomes 1 also when the catalogue has no entry for the producer. The guide isn't
    // ended here; both callers dismiss it right after.
    const StoreData* const item = GlobalData::instance()->getStoreData(m_nProducerId);
    if (item && controllers()->getSceneManager()->isAvailableForCurrentScene(item->getSceneMask()))
        showInShop(m_nProducerId);
    else
        m_nRetID = 1;
}

/// Lets the player choose what the machine makes, if it makes something else.
void CTaskGuideLayer::guideToChoice(AreaBase& machine, int stepWhenChosen)
{
    constexpr float buttonRadius = 50;
    switch (m_nStep)
    {
    case 2:
    {
        const int chosen = getChoice(machine, m_nOptionIndex);
        if (chosen < 0)
            return dismiss();
        const engine::Array* const groups = machine.m_areaData->get_all_rawMaterials();
        const auto* const group = m_nInputIndex < groups->count()
                                      ? dynamic_cast<engine::Array*>(groups->objectAtIndex(m_nInputIndex))
                                      : nullptr;
        // An input index past the last group leaves the group null and the number of choices 0,
        // which is treated as nothing to choose.
        const int choices = group ? group->count() : 0;
        if (choices == 1)
            m_nOptionIndex = 0;
        // The selector is needed only with more than one choice and another one set: with 3
        // choices, index 0 and wanted 2 the step becomes 4, with index 2 it becomes
        // stepWhenChosen. Nothing has to be waited for, so updateStep acts on the new step at
        // once.
        m_nStep = choices > 1 && chosen != m_nOptionIndex ? 4 : stepWhenChosen;
        return updateStep();
    }
    case 4:
        ++m_nStep;
        pointAt(machine.getMachineOptionScreenPosition(), buttonRadius);
        return scheduleForCheckHaveMachineInputSelector();
    case 6:
        // Step 8 needs an open selector to get a cell position from. If it is closed by now the
        // guide ends; otherwise a short pause comes first.
        ++m_nStep;
        hideArrow();
        return findSelector() ? delayTime(0.3f) : dismiss();
    case 8:
        return waitFocusJamMaterialSlector();
    default:
        return;
    }
}

void CTaskGuideLayer::waitFocusJamMaterialSlector()
{
    ++m_nStep;
    MachineProductSelector* const selector = findSelector();
    if (!selector)
        return;
    pointAt(selector->getSpecifyCellPosition(m_nOptionIndex), slotRadius);
    scheduleForMachineInputSelectCurSelector();
}

/// What offers a machine's products, or null while it is closed.
MachineProductSelector* CTaskGuideLayer::findSelector()
{
    return dynamic_cast<MachineProductSelector*>(
        GameScene::sharedInstance()->childByTag(MachineProductSelector::panelTag));
}

void CTaskGuideLayer::updateFeedCow()
{
    constexpr float secondsToUnfold = 1; ///< the column of tasks
    AreaBase* const machine = findMachine();
    if (!machine)
        return dismiss();
    switch (m_nStep)
    {
    case 0:
        return moveCameraTo(*machine);
    case 2:
        // Waiting products come first, whatever the progress says. Otherwise 100 or more leads to
        // the input, and less, such as 40, to step 4. Steps 4 and 6 need no wait before them, so
        // they run within the same call.
        if (hasProducts(*machine))
            m_nStep = 6;
        else if (machine->remainingProcessingTimeInPercentage() >= 100)
        {
            ++m_nStep;
            pointAt(machine->getMachineInputScreenPositon(0), slotRadius);
            return scheduleForRemainingTime();
        }
        else
            m_nStep = 4;
        return updateStep();
    case 4:
        ++m_nStep;
        hideArrow();
        return scheduleShowStatusUI();
    case 6:
        ++m_nStep;
        pointAt(machine->getMachineOutputScreenPosition(), slotRadius);
        return scheduleForFinishFirstSubTask();
    case 8:
        ++m_nStep;
        if (HUDLayer* const hud = hudOnScreen())
            hud->setTaskExpand(true);
        return delayTime(secondsToUnfold);
    case 10:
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

void CTaskGuideLayer::moveCameraTo(AreaBase& machine, const engine::Point& windowPart, float scale)
{
    // Raised before the move starts, so an update that comes while the camera travels finds an odd
    // step and doesn't start the move again.
    ++m_nStep;
    GameUtil::gameSceneMoveToMapPos(findCentre(&machine), windowPart,
                                    getApp()->getGraphicsContext()->adjustedScale(scale), moveSeconds,
                                    {this, &CTaskGuideLayer::sceneMoveCallback});
}

void CTaskGuideLayer::updateAddMilkToCheeseMachine()
{
    AreaBase* const machine = findMachine();
    if (!machine)
        return dismiss();
    // Step 2 isn't raised here, so a further update at it points at the first input again.
    if (m_nStep == 0)
        moveCameraTo(*machine);
    else if (m_nStep == 2)
        pointAt(machine->getMachineInputScreenPositon(0), slotRadius);
}

void CTaskGuideLayer::updateProductItemFromMachine()
{
    constexpr int stepWhenChosen = 12;
    const StoreData* const item = GlobalData::instance()->getStoreData(m_nItemId);
    // Kept in the member because findMachine and offerMachine both read m_nProducerId. A producer
    // that was already given isn't replaced.
    if (item && !m_nProducerId)
        m_nProducerId = item->getProducer();
    AreaBase* const machine = findMachine();
    if (!machine)
    {
        offerMachine();
        return dismiss();
    }
    switch (m_nStep)
    {
    case 0:
        m_nInputIndex = 0;
        // A product that isn't listed gives -1, which becomes 0, the first choice. With "101" and
        // "205" in the list, item 205 gives 1.
        m_nOptionIndex = std::max(0, findText(machine->m_areaData->get_all_products(), std::to_string(m_nItemId)));
        return moveCameraTo(*machine, {0.5f, 0.3f}, 0.5f);
    // Follows the selector steps, and brings the camera closer before the arrow of step 12. When
    // the right product was set from the start, guideToChoice goes from 2 to 12 and this move is
    // left out.
    case 10:
        hideArrow();
        return moveCameraTo(*machine, {0.5f, 0.3f}, 0.8f);
    case stepWhenChosen:
        lightUp({}, 0);
        return showArrow(machine->convertToWorldSpace({}), true, false);
    default:
        return guideToChoice(*machine, stepWhenChosen);
    }
}
