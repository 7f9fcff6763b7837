/*
 * Runs the fishing book: spreads of four species cards, buttons for the kinds, pages that turn
 * with a swipe, and tips while a finger rests on a card. init builds the pieces once; later
 * selectType or selectCaughtFish picks the list and the page, and updatePage pours them into the
 * same four cards. A touch goes from ccTouchBegan through testCards to letGo and ends in a tip, a
 * page turn or nothing. m_page changes before the leaf moves, and endFlip fills the side where it
 * lands.
 */
#include "Game/Fishing/Panels/CFishingAchievementLayer.h"

#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Base/Array.h"
#include "Engine/Input/Touch.h"
#include "Engine/Input/Touches.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CLayoutManager.h"
#include "Framework/UI/MList/MObjectUtils.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/GlobalData.h"
#include "Game/Fishing/Fishing.h"
#include "Game/Fishing/Items/CFish.h"
#include "Game/Fishing/Items/CFishConfig.h"
#include "Game/Fishing/Items/CFishHistory.h"
#include "Game/Fishing/Items/CFishingState.h"
#include "Game/Fishing/Scene/FishingFiles.h"
#include "Game/HUD/HUDCommon.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Panel/ContainsTouch.h"
#include "Game/UI/Scroll/CPageIndicator.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Tip/CMaterialTapTipsLayer.h"
#include "Game/UI/Tip/TipUiUtils.h"
#include "Game/UI/Widget/Pieces.h"

#include <algorithm>
#include <cstdio>
#include <string_view>

using engine::Label;
using engine::MenuItemSprite;
using engine::Node;
using engine::Point;
using engine::Size;
using engine::Sprite;
using Zentik::localized;

namespace
{
constexpr int fishOnPage = 2;
constexpr int fishOnSpread = 2 * fishOnPage;
constexpr int helpNodeTag = 3;
constexpr int helpMaskTag = 99;
constexpr int tipValueTag = 1;

// Tags of the menu's items, by which menuCallback tells them apart. The seven kinds take 1 to 7,
// which keeps them clear of the help button's 11.
enum Button : int
{
    ButtonClose = 0,
    ButtonFirstKind = 1, ///< the others follow
    ButtonHelp = 11
};

// The index ties three things together: the button's tag, its layout name from BtnFishKind1 on,
// and the kind's name in the catalogue. A new order here has to match the layout's buttons.
constexpr struct
{
    const char* name; ///< in the catalogue
    const char* image;
} kinds[] = {{"fish", "fish_icon_fish.png"},
             {"shellfish", "fish_icon_shellfish.png"},
             {"shrimps", "fish_icon_shrimps.png"},
             {"crabs", "fish_icon_crab.png"},
             {"marine_life", "fish_icon_marinelife.png"},
             {"marine_flora", "fish_icon_MarineFlora.png"},
             {"special", "fish_icon_special.png"}};
constexpr int kindCount = std::size(kinds);

CFishConfig* getCaughtFish()
{
    const CFishingState* const cast = fishingContext().getFishingState();
    // Null without a cast, or when nothing was caught in it.
    return cast && cast->getFish() ? cast->getFish()->getConfig() : nullptr;
}

}

CFishingAchievementLayer* CFishingAchievementLayer::create(bool caughtFish)
{
    return engine::make<CFishingAchievementLayer>(caughtFish);
}

CFishingAchievementLayer::CFishingAchievementLayer() = default;

CFishingAchievementLayer::~CFishingAchievementLayer()
{
    // Gives back the sheets that loadSheets took, so a sheet added there belongs here too.
    for (const char* const sheet : {"achievement", "levelupbonus", "book"})
        unloadTextureSheet(sheet);
    unloadFishingSheet(fishingFile("fishbook.plist"));
}

std::string CFishingAchievementLayer::getWeightText(float weight)
{
    char number[32];
    // Three decimals whatever the size, so 2.5 becomes "2.500 " with the unit after it.
    std::snprintf(number, sizeof(number), "%0.3f ", static_cast<double>(weight));
    return std::string(number) + localized("Fishing_info_lbs");
}

// Building

bool CFishingAchievementLayer::init(bool caughtFish)
{
    if (!CBaseLayer::init())
        return false;
    loadSheets();
    addMask();
    Node* const root =
        getApp()->getLayoutManager()->loadCCBILayout(fishingFile("fishingbook.ccbi"), this, nullptr, true);
    if (!root)
        return false;
    root->setAnchorPoint({0.5f, 0.5f});
    root->setPosition(getContentSize().width / 2, getContentSize().height / 2);
    addChild(root);
    setPanel(root);
    // Later methods use these nodes and the cards without a check, so a layout that lacks one of
    // them is refused here.
    if (!m_nodes.get("LeftBook") || !m_nodes.get("RightBook") || !m_nodes.get("Menu") || !addCells())
        return false;
    addHelpButton();
    addKindImages();
    addIndicator();
    addTips();
    addFlipSprite();
    // Choosing the fish has to come last, because it stops the leaf, sets the dots and fills the
    // cards, and all of these must exist by then.
    if (caughtFish)
        selectCaughtFish();
    else
        selectType(0);
    return true;
}

void CFishingAchievementLayer::loadSheets()
{
    for (const char* const sheet : {"achievement.plist", "levelupbonus.plist", "book.plist"})
        loadTextureSheet(sheet);
    loadTextureSheet(fishingFile("fishbook.plist"));
}

bool CFishingAchievementLayer::onAssignCCBMemberVariable(engine::Object*, const char* name, Node* node)
{
    return m_nodes.assign(name, node);
}

engine::MenuHandler CFishingAchievementLayer::onResolveCCBCCMenuItemSelector(engine::Object*, const char* name)
{
    if (std::string_view(name) == "menuCallback")
        return {this, &CFishingAchievementLayer::menuCallback};
    return {};
}

bool CFishingAchievementLayer::addCells()
{
    // The card's layout is loaded once and copied for each cell; the sample itself is never added
    // to the book. A missing place or a card that the cell refuses makes init fail.
    Node* const sample =
        getApp()->getLayoutManager()->loadCCBILayout(fishingFile("fishingBookCell.ccbi"), this, nullptr, true);
    if (!sample)
        return false;
    for (size_t i = 0; i < m_cells.size(); ++i)
    {
        Node* const place = m_nodes.get(("FishInfo" + std::to_string(i + 1)).c_str());
        auto* const cell = CFishingAchievementCell::create(MObjectUtils::copyCCNode(sample), this);
        if (!place || !cell)
            return false;
        place->addChild(cell);
        m_cells[i] = cell;
    }
    return true;
}

void CFishingAchievementLayer::addHelpButton()
{
    Node* const sign = getPanel()->childByTag(helpNodeTag);
    // The sign is optional, and without it the book has no help button.
    if (!sign)
        return;
    // Keeps the sign alive while it has no parent, until the button takes it over.
    const engine::Ref<Node> image = sign;
    const Point place = sign->getPosition();
    sign->removeFromParent(false);
    sign->setAnchorPoint({0, 0.5f});
    sign->setPosition(0, 0);
    const engine::MenuHandler onPressed = {this, &CFishingAchievementLayer::menuCallback};
    MenuItemSprite* const button = MenuItemSprite::create(sign, nullptr, nullptr, onPressed);
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getSpecialTextFont();
    Label* const text = Label::create(localized("message_tip"), font.fontFile, static_cast<float>(font.size));
    text->setColor(font.color);
    MenuItemSprite* const caption = MenuItemSprite::create(text, nullptr, nullptr, onPressed);
    for (MenuItemSprite* const item : {button, caption})
        item->setAnchorPoint({0, 0.5f});
    caption->setPositionX(button->getContentSize().width + hud::adjusted(3));
    engine::Menu* const menu = engine::Menu::create();
    menu->setPosition(place);
    // Both items carry the same tag, so the picture and the word next to it act as one button.
    menu->addChild(button, 0, ButtonHelp);
    menu->addChild(caption, 0, ButtonHelp);
    getPanel()->addChild(menu);
}

void CFishingAchievementLayer::addKindImages()
{
    for (int kind = 0; kind < kindCount; ++kind)
    {
        // Layout names count from 1 and kinds from 0. A button that the layout lacks is passed
        // over.
        Node* const button = m_nodes.get(("BtnFishKind" + std::to_string(kind + 1)).c_str());
        if (!button)
            continue;
        const Size& size = button->getContentSize();
        Sprite* const image = makeSprite(kinds[kind].image);
        const Size& room = image->getContentSize();
        image->setScale(std::min(0.7f * size.width / room.width, 0.9f * size.height / room.height));
        image->setPosition(0.4f * size.width, 0.5f * size.height);
        button->addChild(image, 5);
    }
}

void CFishingAchievementLayer::addIndicator()
{
    constexpr float height = 5;
    const float pageWidth = m_nodes.get("LeftBook")->getContentSize().width;
    // The dots go a little below the fourth card. Its place may have another parent than the dots,
    // so the point goes through world coordinates into those of the panel.
    const Point lowestCard = m_nodes.get("FishInfo4")->convertToWorldSpace({});
    CPageIndicator* const dots = CPageIndicator::create();
    dots->setContentSize({2 * pageWidth, height});
    dots->setPosition(m_nodes.get("LeftBook")->getBoundingBox().origin.x,
                      getPanel()->convertToNodeSpace(lowestCard).y - hud::adjusted(15));
    getPanel()->addChild(dots, 1);
    m_indicator = dots;
}

void CFishingAchievementLayer::addTips()
{
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getBodyTextFont(false);
    // The panels are made once and stay hidden between uses. Their heading is fixed, and
    // setTipPanelContent renews just the number below it.
    for (auto& tip : m_tips)
    {
        Sprite* const panel = makeSprite("fish_panel2.png");
        const Size& size = panel->getContentSize();
        panel->setAnchorPoint({0, 0});
        panel->setVisible(false);
        addCaption(panel, localized("Fishing_info_next"),
                   {font.fontFile, static_cast<int>(hud::adjusted(9)), {155, 75, 15}},
                   {0.55f * size.width, 0.7f * size.height}, 0.8f * size.width);
        getPanel()->addChild(panel, 10);
        tip = panel;
    }
}

void CFishingAchievementLayer::addFlipSprite()
{
    const Node* const left = m_nodes.get("LeftBook");
    const Point place = left->getParent()->convertToWorldSpace(left->getPosition()) +
                        Point(left->getContentSize().width / 2, hud::adjusted(13));
    Sprite* const leaf = makeSprite("fishbook_animation_0.png");
    // Anchored at its right edge, the leaf swings about that edge when its horizontal scale goes
    // from 1, over the left page, to -1, over the right one.
    leaf->setAnchorPoint({1, 0.5f});
    leaf->setPosition(getPanel()->convertToNodeSpace(place));
    leaf->setVisible(false);
    getPanel()->addChild(leaf, 5);
    m_flipSprite = leaf;
}

// Which fish it shows

void CFishingAchievementLayer::showFish(const std::string& kind)
{
    // A flip that is still running belongs to the old list and would otherwise go on over the new
    // one.
    stopFlip();
    m_fish = fishingContext().getFishArrayByType(kind.c_str());
    m_page = 0;
}

void CFishingAchievementLayer::selectType(int kind)
{
    // Any menu tag other than close and help arrives here through menuCallback, and one that
    // stands for no kind does nothing.
    if (kind < 0 || kind >= kindCount)
        return;
    showFish(kinds[kind].name);
    updateFishTypeBtn(kind);
    updateIndicators();
    updateCells(false);
}

void CFishingAchievementLayer::selectCaughtFish()
{
    CFishConfig* const fish = getCaughtFish();
    // Without a caught fish the book opens at the first kind.
    if (!fish)
        return selectType(0);
    showFish(fish->getFishType());
    // The sixth fish has index 5 and lies on page 5 / 4 = 1, the second spread. A fish that isn't
    // in the list leaves the page at 0.
    for (int i = 0; i < m_fish->count(); ++i)
        if (m_fish->objectAtIndex(i) == fish)
            m_page = i / fishOnSpread;
    const auto* const kind = std::find_if(std::begin(kinds), std::end(kinds),
                                          [&](const auto& known) { return fish->getFishType() == known.name; });
    // A type outside the table gives -1, which matches no button and leaves them all unselected.
    updateFishTypeBtn(kind == std::end(kinds) ? -1 : static_cast<int>(kind - kinds));
    updateIndicators();
    updateCells(true);
}

void CFishingAchievementLayer::updateFishTypeBtn(int kind)
{
    for (int i = 0; i < kindCount; ++i)
        if (auto* const button = dynamic_cast<engine::MenuItem*>(m_nodes.get("Menu")->childByTag(ButtonFirstKind + i)))
            i == kind ? button->selected() : button->unselected();
}

int CFishingAchievementLayer::getLastPage() const
{
    // Pages count from 0: four species give (4 - 1) / 4 = 0 and five give 1. An empty list gives
    // -1, so the indicator is set to 0 dots and turnPages refuses both directions.
    return m_fish && m_fish->count() > 0 ? (m_fish->count() - 1) / fishOnSpread : -1;
}

void CFishingAchievementLayer::updateIndicators()
{
    m_indicator->adjustIndicatorNum(getLastPage() + 1);
    updateIndicator();
}

void CFishingAchievementLayer::updateIndicator()
{
    m_indicator->updateIndicator(m_page);
}

void CFishingAchievementLayer::clearAllCells()
{
    for (const auto& cell : m_cells)
        cell->clearCell();
}

void CFishingAchievementLayer::updateCells(bool animate)
{
    updateIndicator();
    updatePage(PageLeft, animate);
    updatePage(PageRight, animate);
}

void CFishingAchievementLayer::updatePage(Page page, bool animate)
{
    // The left page has cells 0 and 1, the right one 2 and 3. On page 1 the right side therefore
    // asks for the species with indices 6 and 7. Indices past the end of the list are asked for
    // too, and a null from there blanks the card.
    for (int i = page * fishOnPage; i < (page + 1) * fishOnPage; ++i)
        m_cells[static_cast<size_t>(i)]->setFishConfig(
            dynamic_cast<CFishConfig*>(m_fish->objectAtIndex(m_page * fishOnSpread + i)), animate);
}

// Turning pages

void CFishingAchievementLayer::turnPages(bool back)
{
    if (back ? m_page <= 0 : m_page >= getLastPage())
        return;
    // The page changes before the animation, because updatePage reads m_page and has to fill the
    // cards from the new spread.
    m_page += back ? -1 : 1;
    flipPageAnimation(!back);
}

void CFishingAchievementLayer::flipPageAnimation(bool forward)
{
    constexpr float flipTime = 0.5f;
    constexpr float bend = -18;
    // ccTouchBegan refuses fingers while this is set, so a swipe can't start a second flip on top
    // of the first.
    m_isFlipping = true;
    // What lies below the leaf is there at once; where the leaf comes down, it waits.
    updatePage(forward ? PageRight : PageLeft, false);
    m_pendingPage = forward ? PageLeft : PageRight;

    m_flipSprite->setVisible(true);
    m_flipSprite->setSkewY(0);
    // Going forward, the leaf starts over the right page and comes down on the left one; going
    // back, it does the opposite.
    m_flipSprite->setScaleX(forward ? -1 : 1);
    // The leaf bends and straightens in 0.2 + 0.1 + 0.2 seconds, the same 0.5 as the swing, so
    // these times have to change together. The dots change halfway, at 0.25. endFlip stands after
    // the parallel actions because it fills the page that the leaf comes down on.
    m_flipSprite->runAction(engine::Sequence::create(
        {engine::Parallel::create(
             {engine::ScaleTo::create(flipTime, forward ? 1 : -1, 1),
              engine::Sequence::create({engine::SkewTo::create(0.2f, 0, bend), engine::Delay::create(0.1f),
                                        engine::SkewTo::create(0.2f, 0, 0)}),
              engine::Sequence::create(
                  {engine::Delay::create(flipTime / 2),
                   engine::CallFunction::create({this, &CFishingAchievementLayer::updateIndicator})})}),
         engine::CallFunction::create({this, &CFishingAchievementLayer::endFlip})}));
    fishing().playSoundEffect("fish_book.mp3");
}

void CFishingAchievementLayer::endFlip()
{
    updatePage(m_pendingPage, false);
    stopFlip();
}

void CFishingAchievementLayer::stopFlip()
{
    m_isFlipping = false;
    // This drops a waiting endFlip as well, so whoever breaks off a flip has to fill both pages,
    // as selectType and selectCaughtFish do through updateCells.
    m_flipSprite->stopAllActions();
    m_flipSprite->setVisible(false);
}

// Buttons

void CFishingAchievementLayer::menuCallback(engine::Object* sender)
{
    // A book that is already closing takes no more taps.
    if (willBeClosed())
        return;
    playClick();
    const int tag = static_cast<Node*>(sender)->getTag();
    if (tag == ButtonHelp)
        showHelp();
    else if (tag == ButtonClose)
        onMenuItemClose(sender);
    else
        selectType(tag - ButtonFirstKind);
}

void CFishingAchievementLayer::showHelp()
{
    constexpr int okOnly = 1;
    MaskLayer* const mask = MaskLayer::node();
    mask->coverPanels();
    // The mask lies below the help, which is added at 10, and its tag is how onHelpClosed finds it
    // again.
    addChild(mask, 1, helpMaskTag);
    const engine::MenuHandler onClosed = {this, &CFishingAchievementLayer::onHelpClosed};
    addChild(engine::autoreleased(
                 new TipUiUtils(localized("fishbook_tips"), onClosed, onClosed, false, okOnly, localized("OK"))),
             10);
}

void CFishingAchievementLayer::onHelpClosed(engine::Object*)
{
    removeChildByTag(helpMaskTag);
}

void CFishingAchievementLayer::onEnter()
{
    CBaseLayer::onEnter();
    startTouches(this, false);
    willShow();
}

void CFishingAchievementLayer::onExit()
{
    // Touches stop before the base class leaves, the reverse of the order in onEnter.
    stopTouches(this);
    CBaseLayer::onExit();
}

bool CFishingAchievementLayer::respondToBackBtn()
{
    onMenuItemClose(nullptr);
    return true;
}

// A finger on the book

bool CFishingAchievementLayer::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    // One finger at a time: m_touch stays set until letGo, and another finger is turned away
    // meanwhile.
    if (m_isFlipping || m_touch || willBeClosed())
        return false;
    // A touch on a button is left to the menu.
    for (engine::Object* const button : *m_nodes.get("Menu")->getChildren())
        if (containsTouchLocation(touch, static_cast<Node*>(button)))
            return false;
    m_touchStart = convertTouchToNodeSpace(touch);
    m_lastMove = 0;
    m_isTipShown = false;
    // letGo doesn't clear the pressed card, so without this a touch beside the cards would still
    // act on the one from before.
    m_pressedCell = nullptr;
    m_beganOnLeft = containsTouchLocation(touch, m_nodes.get("LeftBook"));
    if (!m_beganOnLeft && !containsTouchLocation(touch, m_nodes.get("RightBook")))
        return false;
    m_touch = touch;
    // Keeps the kinds from being changed while a finger is on the pages. The end of a touch has to
    // go through letGo, which turns the menu on again.
    m_nodes.get<engine::Menu>("Menu")->setEnabled(false);
    testCards(touch);
    return true;
}

void CFishingAchievementLayer::testCards(engine::Touch* touch)
{
    constexpr float holdTime = 0.4f;
    // Just the two cards on the page under the finger are tested: 0 and 1 on the left, 2 and 3 on
    // the right.
    const size_t first = m_beganOnLeft ? 0 : fishOnPage;
    for (size_t i = first; i < first + fishOnPage; ++i)
    {
        const int part = m_cells[i]->touchInCell(touch);
        if (part < 0)
            continue;
        m_pressedCell = m_cells[i];
        // The hook's name comes at once, while the tips for the records need the finger to rest
        // for 0.4 seconds, so that a swipe across the card doesn't bring them up.
        if (part == 0)
            return showHookTip(touch);
        setTipPanelContent();
        return scheduleOnce({this, &CFishingAchievementLayer::showTipPanel}, holdTime);
    }
}

void CFishingAchievementLayer::showHookTip(engine::Touch* touch)
{
    const StoreData* const hook = GlobalData::instance()->getStoreData(m_pressedCell->getFishConfig()->getFishhookId());
    CMaterialTapTipsLayer* const tip = hook ? CMaterialTapTipsLayer::create(0, hook->getName().c_str(), "") : nullptr;
    // Without a tip m_isTipShown stays false, and the same touch can still turn the page.
    if (!tip)
        return;
    tip->setPosition(convertTouchToNodeSpace(touch));
    tip->adjustTapTipsPosition(touch);
    addChild(tip, 10);
    m_isTipShown = true;
}

void CFishingAchievementLayer::ccTouchMoved(engine::Touch* touch, engine::Event*)
{
    // Once a tip is out, the finger's way no longer counts.
    if (m_isTipShown)
        return;
    m_lastMove = convertTouchToNodeSpace(touch).x - m_touchStart.x;
    // A finger that has moved this far to either side is swiping. The tip isn't scheduled again
    // when it comes back.
    if (std::abs(m_lastMove) > hud::adjusted(10))
        unschedule({this, &CFishingAchievementLayer::showTipPanel});
}

void CFishingAchievementLayer::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    // Tidies up whatever follows. It leaves m_isTipShown alone, which the next line needs: a touch
    // that brought up a tip doesn't turn the page as well.
    letGo();
    if (m_isTipShown)
        return;
    const float way = hud::adjusted(30);
    const float toTheSide = convertTouchToNodeSpace(touch).x - m_touchStart.x;
    const bool isOnRight = containsTouchLocation(touch, m_nodes.get("RightBook"));
    const bool isOnLeft = containsTouchLocation(touch, m_nodes.get("LeftBook"));
    // A swipe counts away from the page where it began: rightward from the left page turns back,
    // leftward from the right page turns forward. If adjusted(30) comes to 30, a finger that goes
    // from 100 to 140 on the left page has moved 40 and turns back. The last reported move is
    // enough for this; the end point counts when the finger has crossed to the other page.
    if (m_beganOnLeft && ((isOnRight && toTheSide > way) || m_lastMove > way))
        turnPages(true);
    else if (!m_beganOnLeft && ((isOnLeft && toTheSide < -way) || m_lastMove < -way))
        turnPages(false);
}

void CFishingAchievementLayer::ccTouchCancelled(engine::Touch*, engine::Event*)
{
    // A cancelled touch is tidied up like any other but turns no page.
    letGo();
}

void CFishingAchievementLayer::letGo()
{
    m_touch = nullptr;
    m_nodes.get<engine::Menu>("Menu")->setEnabled(true);
    // A finger lifted within the 0.4 seconds must not bring up a tip afterwards.
    unschedule({this, &CFishingAchievementLayer::showTipPanel});
    hideTipPanel();
}

// What the next stars need

void CFishingAchievementLayer::setTipPanelContent()
{
    // Called after touchInCell has accepted the touch, so the pressed card has a species.
    const CFishConfig& fish = *m_pressedCell->getFishConfig();
    const CFishHistory* const history = fishingContext().getFishHistory(fish.getId());
    // A species without history is looked up from zero. A result below 1 is shown as dashes.
    const int caught = fish.getNextCaughtLevelVal(history ? history->getTotalCaughtCount() : 0);
    const int taps = fish.getNextBestCatchLevelVal(history ? history->getMinTappedCount() : 0);
    const float weight = fish.getNextWeightLevelVal(history ? history->getMaxWeight() : 0);
    const std::string none = "--";
    // The order of caught, taps and weight has to match the places in showTipPanel, since both are
    // matched to the panels by index.
    const std::string values[] = {caught < 1 ? none : std::to_string(caught), taps < 1 ? none : std::to_string(taps),
                                  weight > 0 ? getWeightText(weight) : none};
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getBodyTextFont(false);
    for (size_t i = 0; i < m_tips.size(); ++i)
    {
        const Size& size = m_tips[i]->getContentSize();
        // The number from the card pressed before would otherwise stay under the new one.
        m_tips[i]->removeChildByTag(tipValueTag);
        addCaption(m_tips[i].get(), values[i], {font.fontFile, static_cast<int>(hud::adjusted(10)), {6, 85, 0}},
                   {0.55f * size.width, 0.35f * size.height}, 0.8f * size.width)
            ->setTag(tipValueTag);
    }
}

void CFishingAchievementLayer::showTipPanel(float)
{
    constexpr FISH_TIP_TYPE places[] = {FISH_TIP_CAUGHT, FISH_TIP_BEST_CATCH, FISH_TIP_BIGGEST_CATCH};
    if (!m_pressedCell)
        return;
    m_isTipShown = true;
    m_pressedCell->fishPanelStartTurn(true);
    // A species whose reward is taken gets no tips. Its picture still turns, and as m_isTipShown
    // is already set, lifting the finger turns no page.
    if (m_pressedCell->hasGotReward())
        return;
    for (size_t i = 0; i < m_tips.size(); ++i)
    {
        const float width = m_tips[i]->getContentSize().width;
        Point place = getPanel()->convertToNodeSpace(m_pressedCell->getTipDisplayPos(places[i]));
        // A tip that would stick out on the right moves to the left by 1.1 of its width. On a
        // panel 480 wide with tips of 100, a place at 400 is beyond 380 and becomes 290.
        if (place.x > getPanel()->getContentSize().width - width)
            place.x -= 1.1f * width;
        m_tips[i]->setPosition(place);
        m_tips[i]->setVisible(true);
    }
}

void CFishingAchievementLayer::hideTipPanel()
{
    for (const auto& tip : m_tips)
        tip->setVisible(false);
    // Also runs when no tip came up. The card ignores the request if its front shows and no turn
    // is under way.
    if (m_pressedCell)
        m_pressedCell->fishPanelStartTurn(false);
}
