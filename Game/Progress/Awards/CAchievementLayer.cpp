/*
 * Runs the achievement panel: three state tabs, six category tabs, and one table that shows what
 * the chosen pair selects. The tabs only change m_dataSource, which holds the list and the number
 * of cells; the table is then reloaded from it and the marks, labels and empty tip are brought in
 * line. Achieved entries are shown without categories, so that state hides the category tabs and
 * centres the list. Nodes are found by tag under m_root and held weakly, so lookups may give null
 * and are checked. Closing is done in two steps, first the animation and then the removal by
 * GameScene.
 */
#include "Game/Progress/Awards/CAchievementLayer.h"

#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Render/SpriteFrame.h"
#include "Engine/Render/SpriteFrameCache.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CUIContext.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Daily/Activities/ActivityBuilding.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Progress/Awards/CAchievementController.h"
#include "Game/Progress/Awards/CAchievementData.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Text/Captions.h"

#include <algorithm>
#include <iterator>
#include <string_view>

using engine::Label;
using engine::MenuItemSprite;
using engine::Node;
using engine::Size;
using engine::Sprite;
using Zentik::localized;

namespace
{
constexpr const char* activityScript = "more_activities/controller.lua";

// These numbers must match the tags of the nodes in the panel's layout. The button ranges must
// stay unbroken and in the order of the states and categories, since tags are computed from them
// and turned back into them.
enum Tag
{
    Root = 0,
    FirstCategory = 1, ///< of the root's children, as the others
    LastCategory = 6,
    ProgressHolder = 7,
    TableHolder = 8,
    MainMenu = 10,
    CloseButton = 11, ///< of the menu's items
    FirstStateButton = 12,
    LastStateButton = 14,
    FirstCategoryButton = 15,
    LastCategoryButton = 20
};
enum CategoryPart
{
    CategoryMenu = 1,
    CategoryPicture = 2,
    RewardingMark = 22 ///< of the picture
};

struct TabPicture
{
    const char* chosen;
    const char* other;
};
// In the order of the category buttons: tag 17 takes entry 17 - 15 = 2.
constexpr TabPicture tabPictures[] = {
    {"achivement_tap_0.png", "achivement_tap_0_0.png"}, {"achivement_tap_1.png", "achivement_tap_1_1.png"},
    {"achivement_tap_2.png", "achivement_tap_2_2.png"}, {"achivement_tap_3.png", "achivement_tap_3_3.png"},
    {"achivement_tap_4.png", "achivement_tap_4_4.png"}, {"achivement_tap_5.png", "achivement_tap_5_5.png"}};

CAchievementContext& achievements()
{
    return *controllers()->getAchievementController()->getAchievementContext();
}

CFontManager& fonts()
{
    return *CFontManager::shareFontManager();
}

// Not the opposite of isActivityOver: without an ActivityBuilding instance both are false.
bool hasActivity()
{
    return ActivityBuilding::getInstance() && ActivityBuilding::isValid() > 0;
}

bool isActivityOver()
{
    return ActivityBuilding::getInstance() && ActivityBuilding::isValid() <= 0;
}

// More than a query, since checkAchievementData also catches up with phases that were passed. It
// stops at the first achievement that may be shown, so later ones are not brought up to date here.
bool hasActivityAchievement()
{
    for (engine::Object* const object : *achievements().getAchievementData(AchievementCategoryActivity))
        if (static_cast<CAchievementData*>(object)->checkAchievementData())
            return true;
    return false;
}
}

CAchievementLayer* CAchievementLayer::create()
{
    return engine::make<CAchievementLayer>();
}

CAchievementLayer::CAchievementLayer() : QMLayer(layoutFile, true, "CAchievementLayer")
{
    for (const char* const sheet : {"achievement.plist", "fx.plist", "MysteryStore.plist"})
        loadTextureSheet(sheet);
}

CAchievementLayer::~CAchievementLayer()
{
    for (const char* const sheet : {"achievement", "MysteryStore"})
        unloadTextureSheet(sheet);
}

// Building

bool CAchievementLayer::init()
{
    getApp()->getAudioService()->playEffect("panel_open.mp3");
    if (!QMLayer::init())
        return false;
    constexpr float rowHeight = 0.96f;
    const float side = getApp()->getGraphicsContext()->adjustedScale(100);
    const engine::SpriteFrame* const row = engine::SpriteFrameCache::instance()->frame("achievementpanel_1.png");
    const Size size = row ? row->getUntrimmedSize() : Size(side, side);
    // Must come before chooseFirstTabs, which reads the state and category picked here, and before
    // addTable, which loads its cells from this source. Rows take 96 percent of the picture's
    // untrimmed height, so a picture 100 high gives rows of 96.
    m_dataSource.init(this, row ? Size(size.width, rowHeight * size.height) : size);
    if (!chooseFirstTabs() || !addTable() || !initProgressLabel())
        return false;
    // Needs the table and the labels: it moves the list away from the place that addTable has
    // noted, and fills the labels made by initProgressLabel.
    updateCompletedLabel();
    initRewardingMark();
    showEmptyTip();
    setOutClickCloseEnabled(true);
    return true;
}

bool CAchievementLayer::initPanel()
{
    if (!QMLayer::initPanel())
        return false;
    // Everything that getPart finds hangs below this node, so a panel without it fails to open.
    m_root = getPanel()->childByTag(Root);
    return m_root;
}

bool CAchievementLayer::initMenu()
{
    constexpr const char* captions[] = {"achieve_unlocked", "achieve_locked", "achieve_achieved"};
    const engine::MenuHandler handler{this, &CAchievementLayer::onMenuPressed};
    const CFontManager::fontConfig font = fonts().getBodyTextFont(true);
    // The state serves as index into the captions and as offset from the first state button, so
    // captions must keep the order of the enum.
    for (int state = AchievementStateUnlocked; state <= AchievementStateAchieved; ++state)
        menuItemAddFontAndSelected(captions[state], font.fontFile, font.size, getStateButton(AchievementState(state)),
                                   false, false);
    if (const Node* const menu = getPart(MainMenu))
        for (engine::Object* const item : *menu->getChildren())
            static_cast<engine::MenuItem*>(item)->setTarget(handler);
    for (int category = FirstCategory; category <= LastCategory; ++category)
        if (MenuItemSprite* const button = getCategoryButton(category))
            button->setTarget(handler);
    // Hides the children and not the group itself, because updateCompletedLabel sets the group's
    // visibility on each change of state and would bring the tab back.
    if (const Node* const activity = getPart(LastCategory); activity && !hasActivityAchievement())
        for (engine::Object* const child : *activity->getChildren())
            static_cast<Node*>(child)->setVisible(false);
    return true;
}

Node* CAchievementLayer::getPart(int tag) const
{
    return m_root ? m_root->childByTag(tag) : nullptr;
}

MenuItemSprite* CAchievementLayer::getStateButton(AchievementState state) const
{
    const Node* const menu = getPart(MainMenu);
    return menu ? dynamic_cast<MenuItemSprite*>(menu->childByTag(static_cast<int>(state) + FirstStateButton)) : nullptr;
}

// Each category has its own group with its own menu, and the button's tag goes on counting across
// the groups: category 3 has tag 15 + 3 - 1 = 17.
MenuItemSprite* CAchievementLayer::getCategoryButton(int category) const
{
    const Node* const group = getPart(category);
    const Node* const menu = group ? group->childByTag(CategoryMenu) : nullptr;
    return menu ? dynamic_cast<MenuItemSprite*>(menu->childByTag(FirstCategoryButton + category - FirstCategory))
                : nullptr;
}

Sprite* CAchievementLayer::getTabPicture(int category) const
{
    const Node* const group = getPart(category);
    return group ? dynamic_cast<Sprite*>(group->childByTag(CategoryPicture)) : nullptr;
}

// Marks the tabs that fit what the data source chose by itself. Without either button the panel
// can't be used, so init fails.
bool CAchievementLayer::chooseFirstTabs()
{
    const bool isOver = m_dataSource.getShowingCategory() == AchievementCategoryActivity && isActivityOver();
    Node* const state = getStateButton(m_dataSource.getShowingState());
    Node* const category = getCategoryButton(isOver ? AchievementCategory1 : m_dataSource.getShowingCategory());
    if (!state || !category)
        return false;
    choose(m_stateButton, state);
    choose(m_categoryButton, category);
    return true;
}

bool CAchievementLayer::addTable()
{
    Node* const holder = getPart(TableHolder);
    engine::TableView* const table =
        holder ? engine::TableView::create(&m_dataSource, holder->getContentSize()) : nullptr;
    if (!table)
        return false;
    table->setDirection(engine::ScrollDirection::Vertical);
    table->setFillOrder(engine::FillOrder::TopDown);
    table->setTableDelegate(this);
    holder->addChild(table);
    // Noted before updateCompletedLabel can centre the list, as this is the place it goes back to
    // when the categories return.
    m_listBesideTabs = holder->getPositionX();
    m_table = table;
    table->reloadData();
    return true;
}

// How much is achieved

bool CAchievementLayer::initProgressLabel()
{
    Node* const holder = getPart(ProgressHolder);
    if (!holder)
        return false;
    const CFontManager::fontConfig font = fonts().getWhiteMainTextFont();
    for (engine::Weak<Label>* const place : {&m_progressTitle, &m_progressCount})
    {
        Label* const label = Label::create("", font.fontFile, static_cast<float>(font.size));
        label->setColor(font.color);
        // Anchored at the left edge, which placeProgressLabels relies on when it lines the labels
        // up from left to right.
        label->setAnchorPoint({0, 0.5f});
        holder->addChild(label);
        *place = label;
    }
    m_progressTitle->setString(localized("achieve_main_progress"));
    return true;
}

// Must run after each change of state. Besides the count it decides which category groups are seen
// and where the list stands; those two are settled before the check for the labels, so they hold
// even when a label is gone.
void CAchievementLayer::updateCompletedLabel()
{
    const bool isAchieved = m_dataSource.getShowingState() == AchievementStateAchieved;
    for (int category = FirstCategory; category <= LastCategory; ++category)
        if (Node* const group = getPart(category))
            group->setVisible(!isAchieved && (category != LastCategory || hasActivity()));
    // Centred in the root when there are no tabs beside it: a root 800 wide and a list 600 wide
    // give x = 100.
    if (Node* const list = getPart(TableHolder))
        list->setPositionX(isAchieved ? (m_root->getContentSize().width - list->getContentSize().width) / 2
                                      : m_listBesideTabs);
    if (!m_progressTitle || !m_progressCount)
        return;
    m_progressTitle->setVisible(isAchieved);
    m_progressCount->setVisible(isAchieved);
    m_progressCount->setString(std::to_string(achievements().getCompletedNum()) + '/' +
                               std::to_string(achievements().getAchievementTotalCount()));
    placeProgressLabels();
}

/// Side by side in the middle of their holder; the other way round where one reads from the right.
void CAchievementLayer::placeProgressLabels()
{
    constexpr float usedWidth = 0.6f;
    constexpr float height = 0.55f;
    const Size& holder = m_progressTitle->getParent()->getContentSize();
    const CFontManager::fontConfig font = fonts().getWhiteMainTextFont();
    const std::string both = m_progressTitle->getString() + ' ' + m_progressCount->getString();
    // Both labels get the one size at which their joined text fits 60 percent of the holder, so
    // they always match each other.
    const int size =
        getApp()->getUIContext()->autofitString(both.c_str(), usedWidth * holder.width, font.fontFile, font.size);
    Label* labels[] = {m_progressTitle, m_progressCount};
    if (getApp()->getLocalizationManager()->getCurrentLanguage() == "ar-AE")
        std::swap(labels[0], labels[1]);
    const float gap = getApp()->getGraphicsContext()->adjustedScale(5);
    float width = gap;
    for (Label* const label : labels)
    {
        // The size has to be set before the width is read, since the width depends on it.
        label->setFontSize(static_cast<float>(size));
        width += label->getContentSize().width;
    }
    // With a holder 400 wide, labels of 120 and 60 and a gap of 5, the row is 185 wide. It starts
    // at 107.5, the second label stands at 232.5 and ends at 292.5, which leaves 107.5 on the
    // right as well.
    float x = (holder.width - width) / 2;
    for (Label* const label : labels)
    {
        label->setPosition(x, height * holder.height);
        x += label->getContentSize().width + gap;
    }
}

void CAchievementLayer::initRewardingMark()
{
    for (int category = FirstCategory; category <= LastCategory; ++category)
        showRewardingMark(AchievementCategory(category));
}

// The mark is made the first time a category has a reward and from then on only shown or hidden,
// so calling this repeatedly adds no second dot. Outside the unlocked state isRewardingCategory is
// false, which hides the marks there.
void CAchievementLayer::showRewardingMark(AchievementCategory category)
{
    Sprite* const picture = getTabPicture(category);
    if (!picture)
        return;
    const bool isRewarding = m_dataSource.isRewardingCategory(category);
    if (Node* const mark = picture->childByTag(RewardingMark))
        return mark->setVisible(isRewarding);
    if (!isRewarding)
        return;
    constexpr float corner = 0.85f;
    constexpr float scale = 0.8f;
    Sprite* const mark = getApp()->getTextureManager()->spriteWithFrameNameSafe("red_small.png");
    mark->setScale(scale);
    mark->setPosition(corner * picture->getContentSize().width, corner * picture->getContentSize().height);
    picture->addChild(mark, 1, RewardingMark);
}

// The tip with its picture is built once, on first showing, and then kept. It is a child of the
// list's holder, so it moves along when the list is centred.
void CAchievementLayer::showNoAchievementLabel(const std::string& text, bool show)
{
    if (!show)
    {
        if (m_emptyTip)
            m_emptyTip->setVisible(false);
        return;
    }
    Node* const holder = getPart(TableHolder);
    if (!holder)
        return;
    constexpr int labelTag = 1;
    const Size& room = holder->getContentSize();
    const Size size(0.6f * room.width, 0.3f * room.height);
    if (!m_emptyTip)
    {
        Node* const tip = Node::create();
        tip->setContentSize(size);
        tip->setAnchorPoint({0.5f, 0.5f});
        tip->setPosition(room.width / 2, room.height / 2);
        Sprite* const sheep = getApp()->getTextureManager()->spriteWithFrameNameSafe("image_panel_sheep1.png");
        sheep->setPosition(sheep->getContentSize().width / 2, 0.15f * room.height);
        tip->addChild(sheep);
        holder->addChild(tip);
        m_emptyTip = tip;
    }
    m_emptyTip->setVisible(true);
    // The text differs by state, so the caption is made anew each time while the rest of the tip
    // stays. On the first showing there is none to remove yet.
    m_emptyTip->removeChildByTag(labelTag);
    const CFontManager::fontConfig font = fonts().getBodyTextFont(true);
    Label* const label = addCaption(m_emptyTip, text, font, {}, {0.7f * size.width, size.height});
    label->setTag(labelTag);
    // The text takes the right 70 percent of the tip. In a holder 500 wide the tip is 300 wide, so
    // the text may use 210 and begins at 90; half its own width is added because the position is
    // meant for its middle.
    label->setPosition(0.3f * size.width + label->getContentSize().width / 2, size.height / 2);
}

void CAchievementLayer::showEmptyTip()
{
    constexpr const char* texts[] = {"achieve_unlocked_no_content", "achieve_locked_no_content",
                                     "achieve_achieved_no_content"};
    const AchievementState state = m_dataSource.getShowingState();
    // Achieved entries are judged by the number completed, the other states by the cells of the
    // chosen category, so the tip can change with each category tab.
    const bool isEmpty =
        state == AchievementStateAchieved ? achievements().getCompletedNum() < 1 : m_dataSource.getNumberOfCells() == 0;
    showNoAchievementLabel(localized(texts[state]), isEmpty);
}

// Tabs

void CAchievementLayer::selectedCategoryBtn(Node* node, bool selected)
{
    auto* const item = dynamic_cast<engine::MenuItem*>(node);
    if (!item)
        return;
    const int tag = item->getTag();
    if (tag >= FirstCategoryButton && tag <= LastCategoryButton)
    {
        Sprite* const picture = getTabPicture(FirstCategory + tag - FirstCategoryButton);
        const TabPicture& frames = tabPictures[tag - FirstCategoryButton];
        // The activity's picture is left to the script, which gets the sprite and whether the tab
        // is chosen. The other tabs take a frame from tabPictures and keep their present one when
        // it isn't loaded.
        if (picture && tag == LastCategoryButton)
        {
            CLuaHelper::Values results;
            CLuaHelper::dispatch(activityScript, "more_activities_achievement_sprite", "default",
                                 {engine::LuaValue(picture, "Sprite"), selected}, results, 0);
        }
        else if (picture)
        {
            if (engine::SpriteFrame* const frame =
                    engine::SpriteFrameCache::instance()->frame(selected ? frames.chosen : frames.other))
                picture->setDisplayFrame(frame);
        }
    }
    if (selected)
        item->selected();
    else
        item->unselected();
}

// Choosing the same item again skips the unselecting but still selects it, so a tab that is tapped
// twice keeps its chosen look.
void CAchievementLayer::choose(engine::Weak<Node>& chosen, Node* item)
{
    if (chosen && chosen != item)
        selectedCategoryBtn(chosen, false);
    chosen = item;
    selectedCategoryBtn(item, true);
}

/// When a claim has finished an achievement, it leaves the open ones. True when the cells are out of date.
bool CAchievementLayer::checkAchievementState()
{
    if (!achievements().getStateChanged())
        return false;
    // Setting the same state again is not idle: the data source works on a copy of the list, and
    // this makes a new one and counts the cells again.
    m_dataSource.setShowingState(m_dataSource.getShowingState());
    achievements().setStateChanged(false);
    return true;
}

// Taps are ignored once closing has begun. A state tab that is already chosen does nothing more,
// while a category tab that is already chosen still reloads the table if a claim has changed the
// lists.
void CAchievementLayer::onMenuPressed(engine::Object* sender)
{
    auto* const item = dynamic_cast<engine::MenuItem*>(sender);
    if (!item || getHasClosed())
        return;
    playClick();
    const int tag = item->getTag();
    if (tag == CloseButton)
        return close();
    if (tag >= FirstStateButton && tag <= LastStateButton)
    {
        // Compared before choose, which overwrites m_stateButton; the category branch keeps the
        // same order.
        const bool isNew = m_stateButton != item;
        choose(m_stateButton, item);
        if (!isNew)
            return;
        m_dataSource.setShowingState(AchievementState(tag - FirstStateButton));
        updateCompletedLabel();
        initRewardingMark();
    }
    else if (tag >= FirstCategoryButton && tag <= LastCategoryButton)
    {
        const bool isOutdated = checkAchievementState();
        const bool isNew = m_categoryButton != item;
        choose(m_categoryButton, item);
        if (!isNew && !isOutdated)
            return;
        // Tag 17 gives category 1 + 17 - 15 = 3.
        m_dataSource.setShowingCategory(AchievementCategory(FirstCategory + tag - FirstCategoryButton));
    }
    m_table->reloadData();
    // The offset is read after the reload, so that it belongs to the new number of cells and not
    // to the old ones.
    m_table->setContentOffset({0, m_table->getMinContainerOffset().y});
    showEmptyTip();
}

// Coming and going

void CAchievementLayer::onEnter()
{
    QMLayer::onEnter();
    // The activity may have ended, so its tab is hidden on entering. Otherwise the script gets the
    // tab's picture for its stage icon, also when there is no ActivityBuilding instance.
    if (isActivityOver())
    {
        if (Node* const activity = getPart(LastCategory))
            activity->setVisible(false);
    }
    else if (Sprite* const picture = getTabPicture(LastCategory))
    {
        CLuaHelper::Values results;
        CLuaHelper::dispatch(activityScript, "more_activities_achievement_dispatch", "stageIcon",
                             {engine::LuaValue(picture, "Sprite"), false}, results, 0);
    }
    getCCBAnimationManager()->runAnimationsForSequenceNamed("open");
}

// Second half of close: the layer is removed only when its closing animation has run out. The name
// must not be null.
void CAchievementLayer::completedAnimationSequenceNamed(const char* name)
{
    if (std::string_view(name) == "open")
        getCCBAnimationManager()->runAnimationsForSequenceNamed("idle");
    else if (std::string_view(name) == "close")
        GameScene::sharedInstance()->closeAchievementLayer();
}

bool CAchievementLayer::respondToBackBtn()
{
    close();
    return true;
}

// The flag is set first, so that a second call or a tap during the animation has no effect.
// Without an animation manager no completion would ever be reported, so the scene removes the
// layer at once.
void CAchievementLayer::close()
{
    if (getHasClosed())
        return;
    setHasClosed(true);
    if (!getCCBAnimationManager())
        return GameScene::sharedInstance()->closeAchievementLayer();
    getCCBAnimationManager()->runAnimationsForSequenceNamed("close");
    getMask()->willClose();
}
