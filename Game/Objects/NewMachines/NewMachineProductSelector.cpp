/*
 * Adds mastery stars and a one-time tutorial hand to the general product selector. The overrides
 * fill containers kept by the base class, and each star gets its fraction from a list that the
 * controller answers. Lists shorter than three are not drawn, and the methods that report success
 * answer false when their container or data is missing.
 */
#include "Game/Objects/NewMachines/NewMachineProductSelector.h"

#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/ServerStoredData.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Guides/Pointers/CLightSpotNodeLayer.h"
#include "Game/Objects/Machines/IMachineProductSelectorController.h"
#include "Game/Objects/Machines/MachineProductSelectorCell.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/CFontManager.h"

using engine::Size;
using engine::Sprite;

NewMachineProductSelector* NewMachineProductSelector::create(IMachineProductSelectorController* controller)
{
    // The constructor gets the controller before init runs, so the panel already has it when init
    // fails.
    auto* const panel = new NewMachineProductSelector(controller);
    return engine::autoreleased(panel, panel->init());
}

/// The player's first machine on the island comes with a hand that points to the explanation of mastery.
void NewMachineProductSelector::checkAndShowTutorial()
{
    constexpr const char* isShownKey = "sf_mac_sh_gui";
    constexpr float fromTheLowerRight = 135;
    // Leaves before the flag is written, so the tutorial stays due until the button is visible on
    // the second farm.
    if (!m_tutorialButton || !m_tutorialButton->isVisible() || currentScene() != SceneTypeSecondFarm)
        return;
    ServerStoredData* const stored = ServerStoredData::instance();
    if (!stored->getBoolForKey(isShownKey, false))
        if (CLightSpotNodeLayer* const guide = CLightSpotNodeLayer::create(m_tutorialButton, true, false, 0, false))
        {
            guide->setArrowRotation(fromTheLowerRight);
            guide->setClickToRemove(false);
            addChild(guide);
        }
    // Written on every pass that gets this far, so the hand is offered once and later openings
    // only store the same value again.
    stored->setBoolForKey(isShownKey, true);
}

bool NewMachineProductSelector::addMachineName()
{
    constexpr int labelTag = 1;
    // The base class has to build m_machineName first; the label is then found in it by its tag.
    if (!MachineProductSelector::addMachineName())
        return false;
    auto* const label = dynamic_cast<engine::Label*>(m_machineName->childByTag(labelTag));
    if (label)
        label->setPositionY(m_machineName->getContentSize().height / 2);
    // The pointer turns into the answer: false when there is no label under that tag.
    return label;
}

bool NewMachineProductSelector::addMachineMastery()
{
    const std::vector<float> filled = m_controller->getMasteryPercentOfAllLevels();
    if (!m_machineMastery || filled.size() < stars)
        return false;
    const Size& size = m_machineMastery->getContentSize();
    for (int i = 0; i < stars; ++i)
    {
        Sprite* const star = createStarSprite(filled[static_cast<size_t>(i)]);
        // i - 1 runs through -1, 0 and 1, which puts the middle star in the centre. With stars 40
        // wide in an area 200 wide, x is 60, 100 and 140.
        const float aside = static_cast<float>(i - 1) * star->getContentSize().width;
        star->setPosition(size.width / 2 + aside, size.height * 0.7f);
        m_machineMastery->addChild(star);
    }
    return true;
}

bool NewMachineProductSelector::initMenuItems()
{
    if (!m_tutorialButton)
        return false;
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getBodyTextFont(false);
    menuItemAddFontAndSelected("", font.fontFile, font.size, m_tutorialButton, true, false);
    m_tutorialButton->setTarget({this, &MachineProductSelector::menuCallback});
    return true;
}

/// The stars that the product needs, side by side.
void NewMachineProductSelector::addMachineMasteryOfLockInfo()
{
    // Without a selected cell the question is about product 0.
    const std::vector<float> needed =
        m_controller->getMasteryPercentOfLockedProduct(m_selectedCell ? m_selectedCell->getProductId() : 0);
    if (!m_lockInfo || needed.size() < stars)
        return;
    const Size& size = m_lockInfo->getContentSize();
    for (int i = 0; i < stars; ++i)
    {
        Sprite* const star = createStarSprite(needed[static_cast<size_t>(i)]);
        const Size& whole = star->getContentSize();
        // The three stars together take nine tenths of the width. In an area 300 wide each gets
        // 90, so a star 60 wide is scaled by 1.5 and the centres lie at 60, 150 and 240.
        const float scale = size.width * 0.9f / stars / whole.width;
        star->setScale(scale);
        star->setPosition(size.width / 2 + static_cast<float>(i - 1) * whole.width * scale,
                          size.height * 0.18f + whole.height * scale);
        m_lockInfo->addChild(star);
    }
}
