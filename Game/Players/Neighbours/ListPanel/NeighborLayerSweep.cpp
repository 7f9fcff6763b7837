/*
 * Runs the sweep mode of the neighbour list, in which the player marks several neighbours to be
 * swept together. The two init methods prepare the bar and its buttons hidden; toggleSweepMode
 * then flips the mode, and setSweepMode swaps the controls and the sorting rule. The marks, the
 * mode flag and the ticket count live in CNeighborController, so the methods here read them back
 * from there and keep just the caption label and the saved sorting rule in the layer. After marks
 * change, refreshSweep brings the button, the count and the cells into line with them.
 */
#include "Engine/Base/Array.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CUIContext.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/ServerStoredData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Players/Neighbours/CNeighborController.h"
#include "Game/Players/Neighbours/CNeighborList.h"
#include "Game/Players/Neighbours/CNeighborListWithSorting.h"
#include "Game/Players/Neighbours/ListPanel/NeighborCellBase.h"
#include "Game/Players/Neighbours/ListPanel/NeighborLayer.h"
#include "Game/Players/Neighbours/ListPanel/NeighborLayerParts.h"
#include "Game/Players/SocialNetwork/CSNSManager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Animation/QMAnimation.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Panel/SlideWindow.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/Captions.h"

#include <algorithm>

using engine::MenuItemSprite;
using engine::Node;
using engine::Size;
using namespace NeighborLayerParts;

namespace
{
/// Children of the sweep bar.
enum SweepPart : int
{
    SweepText = 52,
    SweepTickets = 54,
    SweepCount = 55 ///< shown with the button that begins to sweep
};
// Ties the point added in initSweepButtons to its removal in toggleSweepMode, so both must use the
// same tag.
constexpr int redPointTag = 20170809;
// The flags are stored under these keys. With another string, players who have already seen the
// hint would get it once more.
constexpr const char* redPointKey = "neighbor_clean_reddot_shown";
constexpr const char* tutorialKey = "neighbor_clean_tutorial_shown";
constexpr engine::Color3B captionColor = {38, 103, 139};

CNeighborController* controller()
{
    return controllers()->getNeighborController();
}

bool isUnlocked()
{
    // The unlock level itself counts as unlocked: if it is 20, a player at 20 passes and one at 19
    // does not.
    return GlobalData::instance()->getPlayerData()->getLevel() >= controller()->getCleanUnlockLevel();
}

/// True the first time. From then on the player has seen it.
bool takeFirstTime(const char* key)
{
    if (ServerStoredData::instance()->getBoolAndCheckLocal(key))
        return false;
    // Stored before the caller has shown anything, so asking already uses up the first time. To
    // look without using it up, read the key directly, as initSweepButtons does.
    ServerStoredData::instance()->setBoolForKey(key, true);
    return true;
}

std::string getSweepCaption(int count)
{
    return getApp()->getLocalizationManager()->getStringWithInt("clean_confirm_button", count);
}

void show(Node* node, bool visible)
{
    // Accepts null so that callers can pass the result of a lookup by tag straight in.
    if (node)
        node->setVisible(visible);
}
}

void NeighborLayer::initSweep()
{
    constexpr int aboveTable = 4;
    Node* const bar = m_content->childByTag(PartSweepBar);
    if (!bar)
        return;
    bar->setVisible(false);
    bar->setZOrder(aboveTable);
    Node* const tickets = bar->childByTag(SweepTickets);
    if (!tickets)
        return;
    const int limit = controller()->getMaxTicketNum();
    const std::string text =
        GameUtil::formatNumber(std::min(controller()->getTicketNum(), limit)) + "/" + GameUtil::formatNumber(limit);
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getBodyTextFont(false);
    const Size size = tickets->getContentSize();
    addCaption(tickets, text, {font.fontFile, font.size, {0, 102, 0}}, {0.52f * size.width, 0.45f * size.height},
               1.2f * size.width);
}

void NeighborLayer::initSweepButtons()
{
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(13);
    const auto dress = [&font](MenuItemSprite* item, const char* caption)
    {
        // Starts hidden; setSweepMode and refreshSweep decide later when the button shows.
        item->setVisible(false);
        return menuItemAddFontAndSelected(caption, font.fontFile, font.size, item, true, false);
    };
    for (const auto& [tag, key] :
         {std::pair(ButtonCleanOrder, "clean_order_button"), std::pair(ButtonChooseForMe, "batch_clean_auto_button")})
        if (MenuItemSprite* const item = getMainButton(tag))
            if (engine::Label* const label = dress(item, Zentik::localized(key)))
                setLetterColor(*label, captionColor);
    if (MenuItemSprite* const item = getMainButton(ButtonSweep))
    {
        // Kept in the layer because refreshSweep rewrites the text whenever the number of chosen
        // neighbours changes. It stays null if there is no label, which refreshSweep checks.
        m_sweepCaption = dress(item, getSweepCaption(0).c_str());
        if (m_sweepCaption)
            m_sweepCaption->setPosition(0.55f * item->getContentSize().width, m_sweepCaption->getPositionY());
    }

    MenuItemSprite* const mode = getMainButton(ButtonSweepMode);
    if (!mode)
        return;
    setSweepButtonState();
    menuItemSelected(mode);
    mode->setVisible(!GlobalData::instance()->isNeighbor());
    // Only reads the flag. It is set when the player first turns the mode on, so the point comes
    // back each time the panel is built until then.
    if (ServerStoredData::instance()->getBoolAndCheckLocal(redPointKey))
        return;
    engine::Sprite* const point = getApp()->getTextureManager()->spriteWithFrameNameSafe("red_small.png");
    const Size size = mode->getContentSize();
    point->setPosition(0.2f * size.width, 0.8f * size.height);
    // Below the unlock level the point is added but stays hidden.
    point->setVisible(isUnlocked());
    mode->addChild(point, BIG_ZORDER, redPointTag);
}

void NeighborLayer::setSweepButtonState()
{
    MenuItemSprite* const mode = getMainButton(ButtonSweepMode);
    if (!mode)
        return;
    const char* const frame = controller()->getSweepingMode() ? "neighbours_dasao_0.png" : "neighbours_dasao.png";
    mode->setNormalImage(getApp()->getTextureManager()->spriteWithFrameNameSafe(frame));
    mode->setSelectedImage(getApp()->getTextureManager()->spriteWithFrameNameSafe(frame));
    // Comes after the pictures are replaced, so that the new ones are covered too.
    FX::recursiveSetGrayMode(mode, !isUnlocked());
}

void NeighborLayer::setSweepMode(bool on)
{
    Node* const bar = m_content->childByTag(PartSweepBar);
    if (m_isSelectFriendLayer || !bar)
        return;
    bar->setVisible(on);
    // Must be read before the next line overwrites the mode, or no change would ever be seen and
    // the list would not reload.
    const bool hasChanged = controller()->getSweepingMode() != on;
    controller()->setSweepingMode(on);
    CNeighborList& neighbors = *CNeighborList::sharedNeighborList();
    // Saves the player's own rule only while it is in force. Turning the mode on twice would
    // otherwise save BY_SWEEPINGORDER, and turning it off could not bring the former order back.
    if (neighbors.getSortingRule() != BY_SWEEPINGORDER)
        m_savedSortingRule = neighbors.getSortingRule();
    neighbors.setSortingRule(on ? BY_SWEEPINGORDER : m_savedSortingRule);
    if (on)
    {
        m_isRemoveMode = false;
        Node* const text = bar->childByTag(SweepText);
        if (text && text->getChildren()->count() == 0)
        {
            CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(15);
            font.color = {255, 255, 255};
            addCaption(text, Zentik::localized("clean_choose_text"), font);
        }
    }
    setSweepButtonState();

    // The casts give the list a single element type; a braced list that mixes enumerators and
    // plain ints would not compile here.
    for (const int tag : {static_cast<int>(PartSortingRule), static_cast<int>(PartArrow), 41, 42, 43})
        show(m_content->childByTag(tag), !on);
    for (const int tag : {ButtonSearch, ButtonCloseSearch, ButtonRefresh, ButtonIslandFirst})
        show(getMainButton(tag), !on);
    for (const int tag : {ButtonCleanOrder, ButtonChooseForMe})
        show(getMainButton(tag), on);
    const bool canBegin = on && controller()->getSweepingNum() > 0;
    show(getMainButton(ButtonSweep), canBegin);
    show(bar->childByTag(SweepCount), canBegin);
    constexpr int neverBound = -1;
    if (controllers()->getSNSManager()->getLoginStatus() == neverBound)
        updateFacebookConnect();
    // A repeated call with the same value still sets the visibility of the controls, but spares
    // the reload.
    if (hasChanged)
        reloadNeighborList(false, false);
}

void NeighborLayer::toggleSweepMode()
{
    MenuItemSprite* const mode = getMainButton(ButtonSweepMode);
    if (!isUnlocked())
    {
        GameScene* const farm = GameScene::sharedInstance();
        // The label is placed in the farm scene, so the button's position goes through world space
        // into the farm's coordinates.
        QMAnimation::showAnimatedLabel(
            getApp()->getLocalizationManager()->getStringWithInt("clean_not_open", controller()->getCleanUnlockLevel()),
            farm->convertToNodeSpace(mode->convertToWorldSpaceAR({0, 0})), {255, 255, 255}, farm);
        return;
    }
    // Its bar lies where that of the sweeping shows, and its button goes.
    if (m_isSearchOpen)
        toggleSearchBar();
    // Goes before setSweepMode, which reads the number of marks to decide whether the sweep button
    // shows. Marks are dropped on the way in and on the way out.
    controller()->clearSweeping();
    const bool on = !controller()->getSweepingMode();
    setSweepMode(on);
    if (!on)
        return;
    if (takeFirstTime(tutorialKey))
        showSweepTips();
    if (takeFirstTime(redPointKey))
        mode->removeChildByTag(redPointTag);
}

void NeighborLayer::showSweepTips()
{
    constexpr int pages = 4;
    loadTextureSheet("Guide_neighbor_clean.plist");
    const char* const title = Zentik::localized("nc_title_1");
    engine::Array* const slides = loadSlideFromCCBI("Guide_neighbor_clean.ccbi", {title, title, title, title});
    // One title is passed for each page, so a change in the number of slides needs both the list
    // above and this count changed.
    if (!slides || slides->count() != pages)
        return;
    if (SlideWindow* const window = SlideWindow::create(slides, false))
    {
        window->dispPage(0);
        showSlideWindow(window, false);
    }
}

void NeighborLayer::refreshSweep(bool reload)
{
    const int chosen = controller()->getSweepingNum();
    const bool canBegin = chosen >= 1 && controller()->getSweepingMode();
    MenuItemSprite* const begin = getMainButton(ButtonSweep);
    if (begin && m_sweepCaption)
    {
        const std::string text = getSweepCaption(chosen);
        const auto size = static_cast<int>(m_sweepCaption->getFontSize());
        m_sweepCaption->setString(text);
        // Fits the text to three quarters of the button: 150 on a button 200 wide.
        m_sweepCaption->setFontSize(static_cast<float>(getApp()->getUIContext()->autofitString(
            text.c_str(), 0.75f * begin->getContentSize().width, m_sweepCaption->getFontName().c_str(), size)));
    }
    show(begin, canBegin);
    if (const Node* const bar = m_content->childByTag(PartSweepBar))
        show(bar->childByTag(SweepCount), canBegin);
    // The reload takes the place of the update of single cells below.
    if (reload)
        return reloadNeighborList(true, false);
    for (NeighborCellBase* const cell : getCells())
        cell->updateSweepingMode();
}

/// Takes the first neighbours of the list, as many as can be swept at once.
void NeighborLayer::chooseForSweeping()
{
    const CNeighborListWithSorting* const shown = CNeighborList::sharedNeighborList()->getShowingNeighborList();
    const unsigned count = shown ? shown->getNeighborsCount() : 0;
    const int limit = controller()->getMaxSweepNum();
    int chosen = 0;
    bool hasChanged = false;
    for (unsigned i = 0; i < count; ++i)
    {
        const PlayerData* const player = shown->getNeighborBySortedIndex(i);
        if (!player || player->getIsNpc())
            continue;
        // The walk goes on past the limit to clear older marks. With a limit of 3 and five players
        // the marks are 1, 1, 1, 0, 0; NPCs are passed over and use up no place.
        const int mark = chosen < limit ? 1 : 0;
        chosen += mark;
        // Compares before the next line writes the mark. If the same players were already marked,
        // no refresh follows.
        hasChanged = hasChanged || controller()->isSweeping(player->getUid().c_str()) != mark;
        controller()->setSweeping(player->getUid().c_str(), mark);
    }
    if (hasChanged)
        refreshSweep(true);
}
