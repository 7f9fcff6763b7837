/*
 * Builds the panel of a water well: the player's money, a title, a cell for sprinklers and an
 * upgrade button while a higher level remains. show hands the panel to the game scene under a
 * fixed name, and close uses the same name to take it down. The constructor must set the loaded
 * layout as the panel before it fills in captions, because those steps look up their nodes there.
 * Button presses arrive in menuCallBack, which ends by closing the panel.
 */
#include "Game/Objects/Sprinklers/AddSprinklerUI.h"

#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Script/ScriptClass.h"
#include "Engine/Text/Label.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CLayoutManager.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Sprinklers/AddSprinklerUICell.h"
#include "Game/Objects/Upgrade/IncompleteLevelUpUI.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/Captions.h"

namespace
{
constexpr const char* panelName = "AddSprinklerUI";
// Tags are looked up under a particular parent, so the menu in the panel and the close button in
// the menu can both be 0.
enum Tag
{
    TagMenu = 0,
    TagClose = 0, ///< in the menu
    TagUpgrade = 1,
    TagGems = 2,
    TagContent = 3,
    TagUpgradeCaption = 102
};
}

void AddSprinklerUI::show(AreaBase* well)
{
    // The constructor reads the well's data unchecked, so a null well has to stop here.
    if (well)
        GameScene::sharedInstance()->showIncompleteUI(engine::autoreleased(new AddSprinklerUI(well)), panelName);
}

AddSprinklerUI::AddSprinklerUI(AreaBase* well)
    : m_pWell(well), m_maxLevel(well->m_areaData->getMaxUpgradeLevel()),
      m_shownLevel(std::min(m_maxLevel, well->m_areaData->getUpgradeLevel()))
{
    constexpr int countSprinklers = 2;
    well->performCustomActions(countSprinklers);
    init();
    addMask();
    loadTextureSheet("warehouse.plist");
    Node* const layout =
        getApp()->getLayoutManager()->loadCCBLayout("addSprinkler.ccb", {this, &AddSprinklerUI::menuCallBack});
    // Without the layout there is no panel to fill, and the steps below would reach through a null
    // pointer.
    if (!layout)
        return;
    const engine::Size window = engine::Director::instance()->getWindowSize();
    setContentSize(window);
    layout->setPosition(window.width / 2, window.height / 2);
    addChild(layout);
    setPanel(layout);
    addTitleAndCell();
    initLabel();
}

int AddSprinklerUI::getSprinklerLimit() const
{
    // Levels are keyed by their number as text, and level 0 uses the entry "1". A missing entry,
    // or one that isn't a string, yields 0.
    const auto* const limit = dynamic_cast<engine::String*>(
        m_pWell->m_areaData->getLevelDepthInfo()->objectForKey(std::to_string(std::max(1, m_shownLevel))));
    return limit ? limit->toInt() : 0;
}

void AddSprinklerUI::addTitleAndCell()
{
    // Share of the height given to the title, at the top. With a height of 200 the title is 90
    // high and centred at 155, and the cell is centred at 55 in the rest.
    constexpr float titlePart = 0.45f;
    CFontManager* const fonts = CFontManager::shareFontManager();
    const int gems = GlobalData::instance()->getPlayerData()->getMoney();
    addCaption(getPanel()->childByTag(TagGems), std::to_string(gems), fonts->getStatNumberFont(12));
    Node* const content = getPanel()->childByTag(TagContent);
    if (!content)
        return;
    const engine::Size size = content->getContentSize();
    engine::Label* const title = makeCaption(Zentik::localized("buy_sprinkler_title"), fonts->getBodyTextFont(false),
                                             {size.width, titlePart * size.height});
    title->setPosition(size.width / 2, (1 - titlePart / 2) * size.height);
    content->addChild(title);
    // The local reference takes over the new cell and drops it on return, after which the content
    // node keeps it alive.
    const auto cell = engine::Ref<AddSprinklerUICell>::adopt(new AddSprinklerUICell(m_pWell, this));
    cell->setPosition(size.width / 2, (1 - titlePart) * size.height / 2);
    content->addChild(cell);
}

void AddSprinklerUI::initLabel()
{
    constexpr int fontSize = 13;
    const Node* const menu = getPanel()->childByTag(TagMenu);
    auto* const upgrade = dynamic_cast<engine::MenuItemSprite*>(menu ? menu->childByTag(TagUpgrade) : nullptr);
    if (!upgrade)
        return;
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(fontSize);
    if (engine::Label* const caption =
            menuItemAddFontAndSelected("UPGRADE_WATERWELL", font.fontFile, font.size, upgrade, true, true))
        caption->setTag(TagUpgradeCaption);
    // At the highest level the button stays in the menu but is hidden.
    upgrade->setVisible(m_shownLevel < m_maxLevel);
}

void AddSprinklerUI::menuCallBack(engine::Object* sender)
{
    const auto* const item = dynamic_cast<const Node*>(sender);
    // Presses while the panel is still opening or already closing are ignored, so a quick second
    // tap can't act twice.
    if (!item || !hasShowed() || willBeClosed())
        return;
    // Closing may drop the last other reference, so this one keeps the panel alive until the
    // function returns.
    const engine::Ref<AddSprinklerUI> kept(this);
    playClick();
    // The well is held weakly and may be gone by now, in which case the press only closes the
    // panel.
    if (item->getTag() != TagClose && m_pWell)
        IncompleteLevelUpUI::show(m_pWell);
    close();
}

void AddSprinklerUI::askFriend(int itemId)
{
    constexpr int requests = 2;
    playClick();
    GameScene::sharedInstance()->showSelectFriendLayer(requests, std::to_string(itemId).c_str());
}

void AddSprinklerUI::openShop()
{
    constexpr int classIndex = 2;
    GameScene::sharedInstance()->showShopLayer(0, classIndex, 0, true, true, false, nullptr, false);
}

void AddSprinklerUI::clickedButtonAtIndex(int index, QMAlertWindow*)
{
    // Only the first button leads to the shop. Other answers do nothing here.
    if (index == 0)
        openShop();
}

void AddSprinklerUI::onEnter()
{
    CBaseLayer::onEnter();
    // Showing starts once the panel is on stage, and menuCallBack accepts presses only after it
    // has finished.
    willShow();
}

void AddSprinklerUI::close()
{
    GameScene::sharedInstance()->closeIncompleteUI(panelName);
}

bool AddSprinklerUI::respondToBackBtn()
{
    close();
    return true;
}

// Scripts get only show, so they too open the panel through its null check and the game scene.
static const auto binding =
    engine::ScriptClass<AddSprinklerUI, CBaseLayer>("Game", "AddSprinklerUI").function("show", &AddSprinklerUI::show);
