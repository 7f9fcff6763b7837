/*
 * Fills a panel with one cell for each rod, or for each net while nets are being used, and reports
 * to the fishing scene when it closes. The mode is read once in init and picks the title, the list
 * and either the line about nets or the pointer at the promoted rod. Cells call setRodChanged
 * after a switch, and onMenuItemClose reads that flag to decide whether the scene shows a notice.
 */
#include "Game/Fishing/Panels/CFishingRodSelectLayer.h"

#include "Engine/Base/Array.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/GameSceneConstants.h"
#include "Game/Fishing/Fishing.h"
#include "Game/Fishing/Items/CFishingRod.h"
#include "Game/Fishing/Items/FishingItemIds.h"
#include "Game/Fishing/Panels/CFishingRodSelectCell.h"
#include "Game/Fishing/Panels/CNetFishingNetRodTips.h"
#include "Game/Fishing/Scene/CFishingScene.h"
#include "Game/Guides/Pointers/CLightSpotNodeLayer.h"
#include "Game/HUD/HUDCommon.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Text/CFontManager.h"

using engine::Node;

namespace
{
// Tells the tips button from the close button in menuCallback, so no other item with that handler
// may carry this tag.
constexpr int tipsButtonTag = 20171226;
}

CFishingRodSelectLayer* CFishingRodSelectLayer::create(CFishingRod* promoted)
{
    return engine::make<CFishingRodSelectLayer>(promoted);
}

CFishingRodSelectLayer::CFishingRodSelectLayer() : FishingGearLayer(FishingItemIds::tutorialRod) {}

CFishingRodSelectLayer::~CFishingRodSelectLayer() = default;

bool CFishingRodSelectLayer::init(CFishingRod* promoted)
{
    const bool showsNets = fishing().isNetFishState();
    // The order matters: the base is set up before initWindow builds on it, and the first failure
    // ends init.
    if (!FishingGearLayer::init() || !initWindow(showsNets ? "fishtool_select" : "Fishing_select_rod",
                                                 {this, &CFishingRodSelectLayer::menuCallback}))
        return false;
    m_promotedRod = promoted;
    if (showsNets)
        addNetTitle();
    const CFishingContext& context = fishingContext();
    fillList(showsNets ? context.getFishingNetList() : context.getFishingRodList(),
             [this](StoreData* rod) { return CFishingRodSelectCell::create(rod, this); });
    // Comes after fillList, because the pointer needs the finished cell of the promoted rod.
    if (!showsNets)
        pointAtPromotedRod();
    return true;
}

void CFishingRodSelectLayer::addNetTitle()
{
    constexpr engine::Color3B brown = {137, 34, 17};
    Node* const holder = getPart(PartTitle);
    if (!holder)
        return;
    // Shrinks and raises the title to make room for a second line; in a holder 40 high it moves to
    // 26. The loop must run before the new label is added, or it would scale and move that one
    // too.
    for (engine::Object* const child : *holder->getChildren())
    {
        Node* const title = static_cast<Node*>(child);
        title->setScale(0.8f);
        title->setPositionY(0.65f * holder->getContentSize().height);
    }
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getItemNameFont(12);
    engine::Label* const label =
        engine::Label::create(Zentik::localized("fish_discount"), font.fontFile, static_cast<float>(font.size));
    const float middle = holder->getContentSize().width / 2;
    label->setColor(brown);
    label->setAnchorPoint({0.5f, 0});
    label->setPosition(middle, -hud::adjusted(4));
    holder->addChild(label);

    const auto picture = [] { return getApp()->getTextureManager()->spriteWithFrameNameSafe("store_button2.png"); };
    engine::MenuItemSprite* const tips =
        engine::MenuItemSprite::create(picture(), picture(), picture(), {this, &CFishingRodSelectLayer::menuCallback});
    tips->setTag(tipsButtonTag);
    engine::Menu* const menu = engine::Menu::create();
    // Puts the button to the left of the centred label. Leaving the adjustment aside, a holder 300
    // wide and a label 100 wide give 150 - 50 - 15 = 85.
    menu->setPosition(middle - label->getContentSize().width / 2 - hud::adjusted(15), hud::adjusted(4));
    menu->addChild(tips);
    holder->addChild(menu);
}

// Does nothing without a promoted rod or when the list has no cell for it. Otherwise the spotlight
// aims at the buy button that fits the currency of that rod.
void CFishingRodSelectLayer::pointAtPromotedRod()
{
    constexpr float delay = 0.2f;
    const auto* const cell =
        m_promotedRod ? dynamic_cast<CFishingRodSelectCell*>(findCell(m_promotedRod->getId())) : nullptr;
    if (!cell)
        return;
    CLightSpotNodeLayer* const spot = CLightSpotNodeLayer::create(cell->getBuyBtn(), true, false, delay, true);
    if (!spot)
        return;
    spot->setArrowRotation(0);
    spot->setBigSpot(false);
    addChild(spot);
}

CFishingRod* CFishingRodSelectLayer::getPromoteRod() const
{
    return m_promotedRod.get();
}

// Replaces just the stored reference; a pointer already placed by init stays where it is.
void CFishingRodSelectLayer::setPromoteRod(CFishingRod* rod)
{
    m_promotedRod = rod;
}

void CFishingRodSelectLayer::menuCallback(engine::Object* sender)
{
    playClick();
    // Any sender without the tips tag closes the panel, which covers the close button of the
    // window.
    if (static_cast<Node*>(sender)->getTag() != tipsButtonTag)
        return onMenuItemClose(sender);
    if (CNetFishingNetRodTips* const tips = CNetFishingNetRodTips::create())
        GameScene::sharedInstance()->addChild(tips, BIGGER_ZORDER);
}

void CFishingRodSelectLayer::onMenuItemClose(engine::Object*)
{
    // Keeps a repeated request, such as the back key during closing, from telling the scene a
    // second time.
    if (willBeClosed())
        return;
    // The panel also closes when there is no fishing scene; just the report to it is left out.
    if (CFishingScene* const scene = CFishingScene::getInstance())
    {
        scene->placeFishTool();
        if (m_isRodChanged)
            scene->popNetFishingNotifyTip();
    }
    leave();
}

// The back key takes the same path as the close button, and true reports it as handled.
bool CFishingRodSelectLayer::respondToBackBtn()
{
    onMenuItemClose(nullptr);
    return true;
}
