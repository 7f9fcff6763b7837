/*
 * Shows the harvester's work panel with its texts, gas stock and buttons, and starts the chosen
 * work. A button's tag leads from menuCallback to one of three methods, which run the matching
 * controller method through use and then close the panel. The panel also looks after the harvester
 * mode that was turned on before it opened: closing turns it off, unless the player still has to
 * choose a seed.
 */
#include "Game/Objects/CropHarvester/DuzovazereUI.h"

#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Text/Label.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CLayoutManager.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Objects/CropHarvester/CDuzovazereController.h"
#include "Game/Objects/CropHarvester/Duzovazere.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Animation/QMAnimation.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/Captions.h"
#include "Library/Util/CSingleton.h"

using Zentik::localized;

namespace
{
// Apart from TagMask and TagGasCount, which the code assigns itself, these tags are looked up in
// the loaded layout and have to match it.
enum Tag
{
    TagClose = 0,
    TagTitle = 1,
    TagGas = 2,
    TagHeading = 3,
    TagMenu = 10,
    TagSow = 11,
    TagHarvest = 12,
    TagPick = 13,
    TagMask = 100,
    TagGasCount = 9003
};

CDuzovazereController* harvester()
{
    return Zentik::CSingleton<CDuzovazereController>::instance();
}
}

DuzovazereUI* DuzovazereUI::create()
{
    auto* const panel = new DuzovazereUI;
    return engine::autoreleased(panel, panel->init());
}

DuzovazereUI::DuzovazereUI() = default;

DuzovazereUI::~DuzovazereUI()
{
    unloadTexture("DuzovazereUI");
}

void DuzovazereUI::setDuzovazere(Duzovazere* building)
{
    m_pDuzovazere = building;
}

bool DuzovazereUI::init()
{
    constexpr int contentOrder = 1000;
    if (!CBaseLayer::init())
        return false;
    addMask();
    getMask()->setTag(TagMask);
    loadTextureSheet("DuzovazereUI.plist");
    Node* const layout =
        getApp()->getLayoutManager()->loadCCBLayout("duzovazere.ccb", {this, &DuzovazereUI::menuCallback});
    // A missing layout makes init fail before any text or button is looked up.
    if (!layout)
        return false;
    const engine::Size window = engine::Director::instance()->getWindowSize();
    layout->setPosition(window.width / 2, window.height / 2);
    addChild(layout, contentOrder);
    // Has to precede addTexts and addButtons, which find their nodes through getPanel().
    setPanel(layout);
    addTexts();
    addButtons();
    return true;
}

void DuzovazereUI::addTexts()
{
    CFontManager* const fonts = CFontManager::shareFontManager();
    const auto add = [this](int tag, const std::string& text, const CFontManager::fontConfig& font)
    {
        // The area's size is read only once addCaption has returned a label.
        Node* const area = getPanel()->childByTag(tag);
        if (engine::Label* const label = addCaption(area, text, font, engine::HorizontalAlignment::Left))
            label->setPosition(area->getContentSize().width / 2, 0);
    };
    add(TagTitle, localized("ui_title"), fonts->getDialogTitleFont());
    const bool isIsland = currentScene() == SceneTypeSecondFarm;
    // The amount is filled in from gasForOneUse, so the text follows the constant.
    add(TagHeading,
        getApp()->getLocalizationManager()->getStringWithInt(isIsland ? "sf_duzovazere_desc" : "duzovazere_ui_heading",
                                                             CDuzovazereController::gasForOneUse),
        fonts->getBodyTextFont(false));

    constexpr float gasFontSize = 12;
    if (Node* const area = getPanel()->childByTag(TagGas))
    {
        const CFontManager::fontConfig font = fonts->getStatNumberFont(static_cast<int>(gasFontSize));
        // Created empty and added under its tag first, because updateGasolineValue finds the label
        // by that tag and fills it in.
        engine::Label* const count =
            engine::Label::create("", font.fontFile, static_cast<float>(fonts->getFontSize(gasFontSize)));
        count->setColor(font.color);
        area->addChild(count, 0, TagGasCount);
        updateGasolineValue();
    }
}

void DuzovazereUI::addButtons()
{
    constexpr int fontSize = 12;
    constexpr struct
    {
        Tag tag;
        const char* text;
    } buttons[] = {{TagSow, "ui_sow_label"}, {TagHarvest, "ui_harvest_label"}, {TagPick, "ui_pick_label"}};
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(fontSize);
    const Node* const menu = getPanel()->childByTag(TagMenu);
    // A missing menu or button is skipped, and the others still get their captions.
    for (const auto& button : buttons)
        if (auto* const item = dynamic_cast<engine::MenuItemSprite*>(menu ? menu->childByTag(button.tag) : nullptr))
            menuItemAddFontAndSelected(button.text, font.fontFile, font.size, item, true, true);
}

void DuzovazereUI::updateGasolineValue()
{
    const Node* const area = getPanel()->childByTag(TagGas);
    // Does nothing if the layout has no gas area or the label wasn't added.
    if (auto* const count = dynamic_cast<engine::Label*>(area ? area->childByTag(TagGasCount) : nullptr))
        count->setString(std::to_string(GlobalData::instance()->getPlayerData()->getGasCount()));
}

void DuzovazereUI::onEnter()
{
    CBaseLayer::onEnter();
    willShow();
}

void DuzovazereUI::menuCallback(engine::Object* sender)
{
    // The tag can be read only from a node; any other sender is ignored.
    const auto* const item = dynamic_cast<const Node*>(sender);
    if (!item)
        return;
    playClick();
    switch (item->getTag())
    {
    case TagClose:
        return onMenuItemClose(sender);
    case TagSow:
        return sowAllCrops();
    case TagHarvest:
        return harvestAllCrops();
    case TagPick:
        return pickAllCrops();
    default:
        return;
    }
}

// The work

bool DuzovazereUI::use(bool (CDuzovazereController::*work)(), const char* nothingToDo)
{
    constexpr engine::Point besideBuilding{30, 30};
    // A press while the panel is closing starts no second use.
    if (willBeClosed())
        return false;
    playClick();
    const bool hasGas = harvester()->isGasolineAvailable();
    // Gas is checked before the work starts, so with 9 of the needed 10 no plant is touched. Lack
    // of gas is told before lack of plants, and one message at most appears.
    const bool isDone = hasGas && (harvester()->*work)();
    if (isDone)
        updateGasolineValue();
    else if (!hasGas)
        tellLackOfGas();
    else if (m_pDuzovazere)
        QMAnimation::showAnimatedLabel(
            localized(nothingToDo),
            m_pDuzovazere->getParent()->convertToWorldSpace(m_pDuzovazere->getPosition() + besideBuilding),
            {255, 255, 255}, GameScene::sharedInstance()->getHUDLayer());
    return isDone;
}

void DuzovazereUI::sowAllCrops()
{
    // True means that the choice of a seed has begun, not that something was sown. It keeps the
    // harvester mode on past the closing of the panel.
    m_isChoosingSeed = use(&CDuzovazereController::sowAllSeeds, "NO_EMPTY_SOIL");
    // Hands the building over, because the panel will be gone when performSowForAllSeeds needs it
    // for the animation.
    if (m_isChoosingSeed)
        harvester()->setCurrentDuzovazere(m_pDuzovazere);
    closeUI();
}

void DuzovazereUI::harvestAllCrops()
{
    // The animation starts here for harvesting and picking, whereas for sowing the controller
    // starts it.
    if (use(&CDuzovazereController::harvestAllSeeds, "NO_GROWN_CROP") && m_pDuzovazere)
        m_pDuzovazere->animateDuzovazere();
    closeUI();
}

void DuzovazereUI::pickAllCrops()
{
    if (use(&CDuzovazereController::pickAllTrees, "NO_TREE_TO_PICK") && m_pDuzovazere)
        m_pDuzovazere->animateDuzovazere();
    closeUI();
}

void DuzovazereUI::tellLackOfGas()
{
    HUDLayer* const hud = hudOnScreen();
    // The building is the alert's delegate and opens the gas store, so without it there is no
    // alert.
    if (!hud || !m_pDuzovazere)
        return;
    QMAlertWindow* const alert =
        QMAlertWindow::create(localized("no_gasoline"), m_pDuzovazere, localized("OK"), localized("cancel"));
    alert->showIcon(IconType_Gas);
    // Goes on the HUD rather than on the panel, which closes right after this.
    hud->addChild(alert);
}

void DuzovazereUI::closeUI()
{
    // The mode ends as soon as closing begins; close() may clear it once more, which changes
    // nothing.
    if (!m_isChoosingSeed)
        harvester()->setInDuzovazereMode(false);
    // Keeps a closing that has already begun from being started again.
    if (!willBeClosed())
        willClose();
}

/// However it closes, plants save their own actions again, unless a seed is still to be chosen.
void DuzovazereUI::close()
{
    if (!m_isChoosingSeed)
        harvester()->setInDuzovazereMode(false);
    CBaseLayer::close();
}
