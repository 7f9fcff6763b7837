/*
 * Shows the panel of a tapped object: its name, a bar with the time left, the icon of what it
 * yields, and for plants the tools with their counts. createView() first decides the kind of
 * plant, since counts, layout, tool use and the choice of shop all depend on it. A timer then
 * moves the bar ten times a second and, at 100 percent, closes the panel and opens that of the
 * next plant. onEnter() shifts everything into sight, as this needs positions on the screen. Tools
 * act on the object through useTool(), or lead to a place to get more when none are left.
 */
#include "Game/Objects/Popups/AreaBaseStatusUI.h"

#include "Engine/Input/Touches.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/NineSliceSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Engine/CEventCenter.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CUIContext.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/RewardKind.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/Shop/Supplies.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Houses/Workshop/CWorkshopToProductionHouse.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Building/CSwitchToBuilding.h"
#include "Game/Objects/Machines/MakerUI.h"
#include "Game/Objects/MapObjectTags.h"
#include "Game/Objects/MapOf.h"
#include "Game/Objects/NewMachines/NewMachine.h"
#include "Game/Objects/Plants/NewFertilizeUI.h"
#include "Game/Objects/Plants/Seed.h"
#include "Game/Objects/Plants/Tree.h"
#include "Game/Objects/Plants/WoodTree.h"
#include "Game/Objects/RareSeeds/RareSeedsPlant.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/UI/Panel/FindNode.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Widget/MenuItemLabelImage.h"
#include "Game/UI/Widget/Pieces.h"
#include "Library/Platform/CDateTime.h"

#include <algorithm>
#include <cstdlib>

using engine::Label;
using engine::Node;
using engine::Point;
using engine::Size;
using engine::Sprite;

namespace
{
constexpr int complete = 100; ///< percent
constexpr int mostShown = 999;
constexpr engine::Color3B white{255, 255, 255};
constexpr engine::Color3B black{0, 0, 0};

enum Tag
{
    TagProgressView = 19,
    TagBar = 16,
    TagName = 20,
    TagFertilizeUI = 2014,
    TagNormalBadge = 331,
    TagNormalCount = 3311,
    TagSuperBadge = 231,
    TagSuperCount = 2311
};

float x(float length)
{
    return getApp()->getGraphicsContext()->adjustedX(length);
}

float y(float length)
{
    return getApp()->getGraphicsContext()->adjustedY(length);
}

Label* outlined(Label* label)
{
    label->enableStroke(black, 1);
    return label;
}

std::string countText(int count)
{
    // The badge has room for three digits, so 1200 is shown as 999. The count itself is not
    // changed.
    return std::to_string(std::min(count, mostShown));
}

/// The saws are for trees that have been cut, the watering cans for those that grow.
bool isCut(AreaBase* object)
{
    // True from 100 percent on, which is also where useTool() changes from watering to cutTree().
    return object->remainingProcessingTimeInPercentage() >= complete;
}

std::string timeLeft(AreaBase* object)
{
    return Zentik::CDateTime::getTimeSpanString(object->remainingProcessingTime(), false);
}
}

/// The pictures of a bar, and how its parts lie.
struct AreaBaseStatusUI::BarLook
{
    const char* background;
    const char* left;
    const char* middle;
    const char* right;
    float fillHeight; ///< a part of the bar's
    // From the bar's position down to that of the time, before adjustedY().
    float timeBelow;
};

namespace
{
constexpr const char* plainBar[] = {"panelui_status0_0.png", "panelui_status0_l.png", "panelui_status0_m.png",
                                    "panelui_status0_r.png"};
constexpr const char* collectBar[] = {"panelui_status_0_new.png", "panelui_status_l_new.png",
                                      "panelui_status_m_new.png", "panelui_status_r_new.png"};
}

AreaBaseStatusUI::AreaBaseStatusUI(AreaBase* object) : m_pAreaBase(object)
{
    // A picture that isn't there yet when the panel is built can still arrive while it is open.
    getApp()->getEventCenter()->imageResourceDownloaded.connect(this, &AreaBaseStatusUI::internetImageReady);
}

AreaBaseStatusUI::~AreaBaseStatusUI() = default;

AreaBaseStatusUI* AreaBaseStatusUI::getOpen()
{
    // Null if no such node is found or if it is of another type.
    return dynamic_cast<AreaBaseStatusUI*>(findNode(hudOnScreen(), {MapObjectTag::statusPanel}));
}

NewFertilizeUI* AreaBaseStatusUI::getTools() const
{
    return m_pFertilizeUI;
}

// What the panel shows

void AreaBaseStatusUI::findFertilizeKind()
{
    AreaBase* const object = m_pAreaBase;
    const auto* const rare = dynamic_cast<RareSeedsPlant*>(object);
    if (dynamic_cast<Seed*>(object) || (rare && rare->isCrop()))
        m_nFertilizeKind = FertilizeKindCrop;
    else if (dynamic_cast<WoodTree*>(object))
        m_nFertilizeKind = FertilizeKindWoodTree;
    else if (dynamic_cast<Tree*>(object) || (rare && rare->isTree()))
        m_nFertilizeKind = FertilizeKindTree;
}

void AreaBaseStatusUI::createView()
{
    getApp()->getTextureManager()->loadTextureSheet("soilstatusui.plist");
    findFertilizeKind();
    if (m_nFertilizeKind != FertilizeKindNone)
    {
        if (NewFertilizeUI* const tools = NewFertilizeUI::create(this))
        {
            m_pFertilizeUI = tools;
            addChild(tools, 0, TagFertilizeUI);
        }
        const PlayerData* const player = GlobalData::instance()->getPlayerData();
        GameMap* const map = mapOf(m_pAreaBase);
        // Saws belong to the player and need no map, while fertilizers and cans are summed up by
        // the map. A wood tree that still grows falls through to the cans, like any other tree.
        if (m_nFertilizeKind == FertilizeKindWoodTree && isCut(m_pAreaBase))
        {
            m_nNormalCount = player->getNormalSawCount();
            m_nSuperCount = player->getSuperSawCount();
        }
        else if (map && m_nFertilizeKind == FertilizeKindCrop)
        {
            m_nNormalCount = map->totalOrganicFertilizerCount();
            m_nSuperCount = map->totalSuperFertilizerCount();
        }
        else if (map)
        {
            m_nNormalCount = map->totalKettleUsesLeftCount("Watering Can");
            m_nSuperCount = map->totalKettleUsesLeftCount("Super Watering Can");
        }
        // Needs the counts from above, and does nothing if the tools could not be made.
        addCountToNewFertilizeUI();
    }
    Node* const view = getProgressView();
    // Null means that the object is finished and is no wood tree. The tools may stay, but there is
    // no bar to draw and no timer to start.
    if (!view)
        return;
    // Comes after all parts are in their final places, because the strips are measured from them.
    addGround();
    view->setPosition(m_pAreaBase->getProgressViewBottomPosition());
    addChild(view, 0, TagProgressView);
    schedule({this, &AreaBaseStatusUI::updateStatusUI}, 0.1f);
}

float AreaBaseStatusUI::getStatusUIHeight() const
{
    return m_nFertilizeKind == FertilizeKindNone ? 0 : 5;
}

int AreaBaseStatusUI::getRemainingProcessTimeInPercentage()
{
    return m_pAreaBase->remainingProcessingTimeInPercentage();
}

Node* AreaBaseStatusUI::getProgressView()
{
    const AreaData* const record = m_pAreaBase->m_areaData;
    const bool isWoodTree = m_nFertilizeKind == FertilizeKindWoodTree;
    // A finished object has nothing to show but for the wood tree, whose name label also tells how
    // much wood is left.
    const bool isComplete = getRemainingProcessTimeInPercentage() >= complete;
    if (isComplete && !isWoodTree)
        return nullptr;
    if (!isComplete && !record->getCollectType().empty())
        return getProgressViewForCollective();

    Node* const view = Node::create();
    m_pProgressView = view;
    initProgressViewNameLabel();
    // The wood tree stops here with only its label. Bar and time stay null, which is why
    // addGround(), updateStatusUI() and onEnter() test for them.
    if (isComplete)
        return view;
    if (record->getAreaType() == AreaTypeFriendTree)
    {
        addBar({plainBar[0], plainBar[1], plainBar[2], plainBar[3], 0.28f, 20});
        addCaption("status_upgrading_friend_tree", 10, false);
        // A negative length moves down: the time makes room below the bar.
        moveUp(m_pTimeLabel, -10);
    }
    else
    {
        addBar({plainBar[0], plainBar[1], plainBar[2], plainBar[3], 0.253f, 20});
        if (isWoodTree)
            moveUp(m_pNameLabel, 10);
        const bool isMachine =
            dynamic_cast<MakerUI*>(m_pAreaBase.get()) || dynamic_cast<NewMachine*>(m_pAreaBase.get());
        // Machines and collectables can be sped up if their record names a way to do it. Name and
        // bar then both rise by 10, so their distance stays the same and the button gets the space
        // below.
        if ((isMachine || record->getAreaType() == AreaTypeCollectable) && !record->getSpeedUpType().empty() &&
            !m_pAreaBase->getIsWildHungerEnabled())
        {
            moveUp(m_pNameLabel, 10);
            moveUp(m_pProgressBar, 10);
            addSpeedUpButton();
        }
    }
    // Fills in time and bar at once. Otherwise they would be blank until the timer's first tick.
    updateStatusUI();
    return view;
}

Node* AreaBaseStatusUI::getProgressViewForCollective()
{
    Node* const view = Node::create();
    m_pProgressView = view;
    initProgressViewNameLabel();
    addBar({collectBar[0], collectBar[1], collectBar[2], collectBar[3], 0.23f, 30});
    Sprite* const place = makeSprite("panelui_image_collect0.png");
    place->setPosition(0, m_pProgressBar->getContentSize().height / 2);
    m_pProgressBar->addChild(place);
    // Must be set before addCollectItemIcon(), since showCollectIcon() draws nothing without this
    // frame.
    m_pCollectFrame = place;
    addCaption("limited_item_count_producing", 13, true);
    if (m_pAreaBase->m_areaData->getAreaType() == AreaTypeCollectable)
    {
        // Bar, name and time rise by the same 10, so they keep their distances above the button.
        moveUp(m_pProgressBar, 10);
        addSpeedUpButton();
        moveUp(m_pNameLabel, 10);
        moveUp(m_pTimeLabel, 10);
    }
    addCollectItemIcon();
    updateStatusUI();
    return view;
}

void AreaBaseStatusUI::moveUp(Node* node, float length)
{
    if (node)
        node->setPositionY(node->getPositionY() + y(length));
}

void AreaBaseStatusUI::initProgressViewNameLabel()
{
    const AreaData* const record = m_pAreaBase->m_areaData;
    const bool isFinished = record->isConstructible() && !record->isUnderConstruction();
    // The second name counts only for something constructible whose construction is over. If it is
    // empty, the usual name is used.
    const char* const completedName = isFinished ? record->getStringValue("completed_name") : "";
    std::string text = *completedName ? completedName : record->getName();

    Zentik::CUIContext* const texts = getApp()->getUIContext();
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getTabTitleFont(13);
    Size box(x(150), y(30));
    const auto fit = [&](const std::string& line, int size)
    {
        // The result is cut to a whole number, so it never exceeds the fitted size: a factor of
        // 0.77 on size 20 gives 15.4, and so 15.
        const float factor = texts->getFontScalingFactor(line.c_str(), font.fontFile, size, box);
        return static_cast<int>(factor * static_cast<float>(size));
    };
    int size = fit(text, font.size);
    if (const auto* const tree = dynamic_cast<WoodTree*>(m_pAreaBase.get()))
    {
        const std::string wood =
            "\n" + std::to_string(tree->getCurWoodNum()) + "/" + std::to_string(tree->getWoodNum());
        // The second line is fitted starting from the size that the name got, so one size serves
        // both. With 3 of 8 units left it reads "3/8".
        size = fit(wood, size);
        text += wood;
        // Raised only after both fits, which measure against the lower box. The label itself needs
        // the height for two lines.
        box.height = y(36);
    }
    Label* const label =
        outlined(Label::create(text, font.fontFile, static_cast<float>(size), box, engine::HorizontalAlignment::Center,
                               engine::VerticalAlignment::Center));
    label->setColor(white);
    m_pProgressView->addChild(label, 20, TagName);
    m_pNameLabel = label;
}

void AreaBaseStatusUI::addBar(const BarLook& look)
{
    // The name label must exist already: the bar hangs half the label's height below it, and the
    // time in turn is placed from the bar.
    const Point name = m_pNameLabel->getPosition();
    auto* const bar = engine::MenuItemSprite::create(makeSprite(look.background));
    const Size size = bar->getContentSize();
    bar->setPosition(name - Point(0, m_pNameLabel->getContentSize().height / 2));
    m_pProgressView->addChild(bar, 0, TagBar);
    m_pProgressBar = bar;

    const auto addPart = [&](const char* picture, float left)
    {
        Sprite* const part = makeSprite(picture);
        // Anchored at the lower left corner, so that scaling the middle part stretches it to the
        // right only.
        part->setAnchorPoint({});
        part->setPosition(left, size.height * look.fillHeight);
        bar->addChild(part);
        return part;
    };
    m_pBarLeft = addPart(look.left, x(2));
    // Starts one unit before the left end stops, so the two pictures overlap.
    m_pBarMiddle = addPart(look.middle, m_pBarLeft->getPositionX() + m_pBarLeft->getContentSize().width - 1);
    // This is the place for 0 percent. updateStatusUI() moves it along with the middle part.
    m_pBarRight = addPart(look.right, m_pBarMiddle->getPositionX());
    m_pBarRight->setScaleX(1.2f);

    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getTabTitleFont(13);
    const float fontSize = static_cast<float>(font.size) - getApp()->getGraphicsContext()->adjustedFontSize(1);
    Label* const time = outlined(Label::create("", font.fontFile, fontSize, {x(60), y(40)},
                                               engine::HorizontalAlignment::Center, engine::VerticalAlignment::Center));
    time->setColor(white);
    time->setPosition(bar->getPosition() - Point(0, y(look.timeBelow)));
    // Bar and time are always made together, so a test for one of them covers the other.
    m_pProgressView->addChild(time, 5);
    m_pTimeLabel = time;
}

/// On the bar, what the object is doing.
void AreaBaseStatusUI::addCaption(const char* key, int size, bool isTitle)
{
    CFontManager* const fonts = CFontManager::shareFontManager();
    const CFontManager::fontConfig font = isTitle ? fonts->getTabTitleFont(size) : fonts->getStatNumberFont(size);
    const Size bar = m_pProgressBar->getContentSize();
    const char* const text = Zentik::localized(key);
    const int fitted = getApp()->getUIContext()->autofitString(
        text, bar.width * 0.7f, font.fontFile,
        static_cast<int>(getApp()->getGraphicsContext()->adjustedFontSize(static_cast<float>(size))));
    Label* const label = outlined(Label::create(text, font.fontFile, static_cast<float>(fitted)));
    label->setColor(white);
    // Slightly right of the middle, as the left end may carry the frame with the icon.
    label->setPosition(bar.width * 0.55f, bar.height * 0.6f);
    m_pProgressBar->addChild(label, 1);
}

/// A strip behind what has no ground of its own: fields, roofs and trees may lie below.
void AreaBaseStatusUI::addGround()
{
    constexpr int behind = -1;
    const engine::Rect name = wordsOf(*m_pNameLabel);
    // low and high are opposite corners of a rectangle that begins as the name's and grows with
    // every point that is included.
    Point low = name.origin;
    Point high(name.maxX(), name.maxY());
    const auto include = [&](const Point& point)
    {
        low = {std::min(low.x, point.x), std::min(low.y, point.y)};
        high = {std::max(high.x, point.x), std::max(high.y, point.y)};
    };
    // The frame is a child of the bar and not of the view, so its corners go through world space
    // to be comparable. Without rotation two opposite corners are enough.
    for (const Node* const part : std::initializer_list<const Node*>{m_pProgressBar, m_pCollectFrame})
        if (part)
            for (const Point& corner : {Point(), Point(part->getContentSize().width, part->getContentSize().height)})
                include(m_pProgressView->convertToNodeSpace(part->convertToWorldSpace(corner)));
    if (m_pTimeLabel)
    {
        const engine::Rect time = wordsOf(*m_pTimeLabel);
        // The gap is measured against half the height of the time. If the rest ends at -20 and a
        // time 20 high has its top at -40, the gap of 20 exceeds 10 and the time gets its own
        // strip. With its top at -25 the gap is 5, and one strip takes in both.
        const bool isFarBelow = low.y - time.maxY() > time.size.height / 2;
        if (isFarBelow) // one strip for all would hide the object
            m_pProgressView->addChild(makeStrip(time), behind);
        else
            include(time.origin);
    }
    m_pProgressView->addChild(makeStrip(engine::Rect(low, {high.x - low.x, high.y - low.y})), behind);
}

// Ten times a second

void AreaBaseStatusUI::updateStatusUI(float)
{
    const int percent = getRemainingProcessTimeInPercentage();
    // A wood tree is left out, because at 100 percent its panel has to stay open for the saws.
    if (m_nFertilizeKind != FertilizeKindWoodTree && percent >= complete)
    {
        // Stopped before anything else, so that the closing runs once even while the tools are
        // still busy.
        unschedule({this, &AreaBaseStatusUI::updateStatusUI});
        if (m_pFertilizeUI && m_pFertilizeUI->getState() != 0)
            return; // it calls again when its animation has ended
        // removeStatusUI() may release this panel, whose members openNextStatusUI() still reads.
        const engine::Ref<AreaBaseStatusUI> keep(this);
        m_pAreaBase->removeStatusUI();
        return openNextStatusUI();
    }
    if (!m_pTimeLabel)
        return;
    m_pTimeLabel->setString(timeLeft(m_pAreaBase));
    // At 40 percent the part is 0.4: a middle 100 wide is drawn 40 wide, and the right end moves
    // to 40 after its start. The content size doesn't change with the scale, hence the product.
    const float part = static_cast<float>(percent) / complete;
    m_pBarMiddle->setScaleX(part);
    m_pBarRight->setPositionX(m_pBarMiddle->getPositionX() + part * m_pBarMiddle->getContentSize().width);
    // What the button says is worked out anew at each tick, as the remaining time changes with it.
    if (m_pSpeedUpItem && m_pAreaBase->m_areaData->getAreaType() == AreaTypeCollectable)
        m_pSpeedUpItem->setTextString(getSpeedUpCaption().c_str(), 0.0f);
}

// After one crop or tree comes the next

void AreaBaseStatusUI::openNextStatusUI()
{
    const engine::Ref<AreaBase> object = m_pAreaBase;
    GameMap* const map = mapOf(object);
    if (!map)
        return;
    // The old object gives up its mark and highlight before the next one opens its panel.
    map->setLastTapedItem(nullptr);
    object->setObjectHighlight(false);
    AreaBase* next = nullptr;
    // Seeds go on to the next of their kind and trees to the closest one. A rare plant that counts
    // as a crop but is no Seed matches no case, so its panel just closes.
    if (m_nFertilizeKind == FertilizeKindCrop && dynamic_cast<Seed*>(object.get()))
        next = map->getNextObjectOfSameKind(object);
    else if (m_nFertilizeKind == FertilizeKindTree && dynamic_cast<Tree*>(object.get()))
        next = map->getClosestTree(object);
    else if (m_nFertilizeKind == FertilizeKindTree)
    {
        // Rare trees whose time is over are passed over, each once.
        std::set<AreaBase*> seen{object.get()};
        next = map->getNextObjectOfSameKind(object);
        // If only this plant and one other are over, the other is noted, leads back to this one,
        // and the failed insertion ends the search with null. Without the set the two would lead
        // to each other forever.
        while (next && next->remainingLimitedProcessingTimeInPercentage() >= complete)
            next = seen.insert(next).second ? map->getNextObjectOfSameKind(next) : nullptr;
    }
    if (next)
        next->showStatusUI(false);
}

// The tools

void AreaBaseStatusUI::addCountToNewFertilizeUI()
{
    if (!m_pFertilizeUI)
        return;
    showCount(m_pFertilizeUI->getNormalCountNode(), TagNormalBadge, TagNormalCount, m_nNormalCount);
    showCount(m_pFertilizeUI->getSuperCountNode(), TagSuperBadge, TagSuperCount, m_nSuperCount);
}

void AreaBaseStatusUI::showCount(Node* place, int badgeTag, int labelTag, int count)
{
    if (!place)
        return;
    // Only the text changes when fertilizer is free, not the stored counts. Trees show their
    // number in any case.
    const bool isFree = m_nFertilizeKind == FertilizeKindCrop && GlobalData::instance()->isFertFree();
    const std::string text = isFree ? Zentik::localized("button_free_help_friend_tree") : countText(count);
    // Badge and label are found again by their tags, so they are made at the first call and later
    // calls only renew the text. The tags differ between the two tools.
    Node* badge = place->childByTag(badgeTag);
    if (!badge)
    {
        badge = makeSprite("panelui_status_quantity_new.png");
        place->addChild(badge, 0, badgeTag);
    }
    auto* label = dynamic_cast<Label*>(badge->childByTag(labelTag));
    const Size size = badge->getContentSize();
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getTabTitleFont(13);
    if (!label)
    {
        label = Label::create("", font.fontFile, static_cast<float>(font.size));
        label->setColor(white);
        label->setPosition(size.width * 0.5f, size.height * 0.58f);
        badge->addChild(label, 0, labelTag);
    }
    // Fitted at every call, because the text can change in length, as from 9 to 10 or to the word
    // for free.
    label->setFontSize(static_cast<float>(
        getApp()->getUIContext()->autofitString(text.c_str(), size.width * 0.95f, font.fontFile, font.size)));
    label->setString(text);
}

void AreaBaseStatusUI::organicalFertilize()
{
    useTool(true);
}

void AreaBaseStatusUI::superFertilize()
{
    useTool(false);
}

void AreaBaseStatusUI::useTool(bool normal)
{
    constexpr float quarter = 0.25f;
    // The calls below may close the panel while this method is still using it.
    const engine::Ref<AreaBaseStatusUI> keep(this);
    // A reference, so that the decrease at the end reaches the member from which the badge is
    // drawn.
    int& count = normal ? m_nNormalCount : m_nSuperCount;
    if (count == 0)
        return answerMissingTool(normal);
    AreaBase* const object = m_pAreaBase;
    // At 100 percent only a wood tree still reacts. The count isn't lowered on this path, as the
    // method returns before it.
    if (getRemainingProcessTimeInPercentage() >= complete)
    {
        if (auto* const tree = dynamic_cast<WoodTree*>(object))
            tree->cutTree(normal ? 1 : 2);
        return;
    }
    // The normal tool is worth a quarter, the super one the whole. Rare plants get the choice
    // itself instead of the part.
    const float part = normal ? quarter : 1;
    if (auto* const rare = dynamic_cast<RareSeedsPlant*>(object))
        rare->preFertilize(normal);
    else if (auto* const tree = dynamic_cast<Tree*>(object))
        tree->waterTree(part);
    else if (auto* const crop = dynamic_cast<Seed*>(object))
        crop->fertilizeSeed(part);
    // The panel keeps its own count, read once in createView(), and has to follow each use so that
    // zero is noticed.
    --count;
    addCountToNewFertilizeUI();
}

void AreaBaseStatusUI::answerMissingTool(bool normal)
{
    constexpr int hardwareStore = 620000;
    constexpr int saw = 620001;
    // On another player's farm there is no way to a shop: a text at the object says that the tool
    // is missing, and the panel closes.
    if (!GlobalData::instance()->isMyFarm())
    {
        m_pAreaBase->showTextAnimation(Zentik::localized("not_enough_item_buddy_fertilize"), false, false);
        return m_pAreaBase->removeStatusUI();
    }
    // The hardware store makes saws, but can't stand on the island. There, the shop sells them.
    const StoreData* const store = GlobalData::instance()->getStoreData(hardwareStore);
    // A store without a record doesn't count as elsewhere. The way to the building is still taken
    // then, with the fixed name below.
    const bool isElsewhere =
        store && !controllers()->getSceneManager()->isAvailableForCurrentScene(store->getSceneMask());
    // Only the normal saw, for a wood tree at 100 percent and with the store within the current
    // scene, leads to the building. Every other missing tool leads to the shop.
    if (!normal || m_nFertilizeKind != FertilizeKindWoodTree || !isCut(m_pAreaBase) || isElsewhere)
        return openFertilizerStore();
    const std::string name = store ? store->getName() : "Hardware Store";
    const std::string tip =
        getApp()->getLocalizationManager()->getStringWithString("sf_item_not_enough_jump", name.c_str());
    CSwitchToBuilding::create(hardwareStore, saw, m_pAreaBase->getPosAtLocalMap(),
                              CWorkshopToProductionHouse::create(tip))
        ->switchTo();
    // Comes last, since the position of the object and the kind of the panel are needed up to
    // here.
    m_pAreaBase->removeStatusUI();
}

void AreaBaseStatusUI::openFertilizerStore()
{
    // Watering cans are the default: they serve trees, and wood trees that still grow.
    const char* kind = "kettle";
    if (m_nFertilizeKind == FertilizeKindCrop)
        kind = "fertilizer";
    else if (m_nFertilizeKind == FertilizeKindWoodTree && isCut(m_pAreaBase))
        kind = "saw";
    showSupplies(kind);
    m_pAreaBase->removeStatusUI();
}

// What the object will yield

void AreaBaseStatusUI::addCollectItemIcon()
{
    const std::string type = m_pAreaBase->m_areaData->getCollectType();
    // Kinds of reward with a fixed picture are done here. Only "barn" and "gift" name an item
    // whose icon has to be looked up.
    if (const RewardKind* const kind = findRewardKind(type))
        return showCollectIcon(makeSprite(kind->picture));
    if (type != "barn" && type != "gift")
        return;
    // Stored before the picture is asked for. If no path comes back, the frame stays as it is
    // until internetImageReady() meets this id.
    m_nCollectItemId = m_pAreaBase->m_areaData->getCollectContent();
    const char* const file = getApp()->getResourceManager()->loadResourceForItemIcon(m_nCollectItemId);
    if (file && *file)
        showCollectIcon(Sprite::create(file));
}

void AreaBaseStatusUI::showCollectIcon(Sprite* icon)
{
    if (!icon || !m_pCollectFrame)
        return;
    const Size room = m_pCollectFrame->getContentSize();
    const Size size = icon->getContentSize();
    // The smaller ratio keeps the whole icon inside, and the factor leaves a margin. In a room of
    // 40 by 40, an icon of 80 by 50 gets 0.75 * 0.5 = 0.375 and becomes 30 wide.
    icon->setScale(0.75f * std::min(room.width / size.width, room.height / size.height));
    icon->setPosition(room.width / 2, room.height / 2);
    // The icon may come a second time from a download, and must replace the first one.
    m_pCollectFrame->removeAllChildren();
    m_pCollectFrame->addChild(icon);
}

void AreaBaseStatusUI::internetImageReady(const char* path, const char* name, const char*)
{
    // The signal isn't tied to this panel's item. A name that isn't a number becomes 0 and is
    // dropped, and other ids are sorted out below.
    const int itemId = name ? std::atoi(name) : 0;
    if (!path || itemId <= 0)
        return;
    if (itemId == m_nCollectItemId)
        showCollectIcon(Sprite::create(path));
}

// Life, and what closes the panel

void AreaBaseStatusUI::onEnter()
{
    // The shifts below compare world positions with the window, which makes sense only once the
    // panel hangs in the scene.
    CPanel::onEnter();
    startTouches(this, true);
    // What stands at the lower edge of the screen has its bar and time in sight, too, above the tab of large orders.
    // They would cover it there, and so move to its side.
    constexpr float tabHeight = 22;
    constexpr float gap = 14;
    float lift = 0;
    if (m_pTimeLabel)
    {
        // The label's box is higher than its centred text. With a box of 40 and a font of 12, 14
        // are empty below the words and don't count as covered.
        const float room = (m_pTimeLabel->getContentSize().height - m_pTimeLabel->getFontSize()) / 2;
        const float lowest = m_pTimeLabel->convertToWorldSpace({0, room}).y;
        // If the words end at 5 and the tab reaches to 22, all rises by 17. Words that lie above
        // the tab give 0, and nothing moves.
        lift = std::max(y(tabHeight) - lowest, 0.0f);
        m_pProgressView->setPositionY(m_pProgressView->getPositionY() + lift);
        if (const Sprite* const picture = m_pAreaBase->m_baseSprite; picture && lift > 0)
        {
            const float left = picture->convertToWorldSpace({}).x;
            const float right = picture->convertToWorldSpace({picture->getContentSize().width, 0}).x;
            // Half the picture, half the bar and the gap: for a picture 100 wide and a bar 60 wide
            // that is 80 and the gap, so they lie side by side. The absolute value also serves a
            // mirrored picture, whose edges are swapped.
            const float aside = (std::abs(right - left) + m_pProgressBar->getContentSize().width) / 2 + x(gap);
            // The sum of the edges is twice the middle. Edges at 20 and 120 in a window 480 wide
            // give 140, so the object stands left and the bar goes to its right.
            const bool isLeft = left + right < getWindow().width;
            m_pProgressView->setPositionX(m_pProgressView->getPositionX() + (isLeft ? aside : -aside));
        }
    }
    if (!m_pFertilizeUI)
        return;
    m_pFertilizeUI->setAnchorPoint({0.65f, 0.3f});
    // The tools rise by the same lift as the bar, so they keep their distance from it.
    if (auto* const plant = dynamic_cast<Plant*>(m_pAreaBase.get()))
        m_pFertilizeUI->setPosition(convertToNodeSpace(plant->getStatusPosition()) + Point(0, lift));
    // And what stands at the upper edge has its tools in sight.
    const float highest = m_pFertilizeUI->convertToWorldSpace({0, m_pFertilizeUI->getContentSize().height}).y;
    // Tools that reach 15 above the window come down by 15. Otherwise the difference is negative
    // and counts as 0.
    m_pFertilizeUI->setPositionY(m_pFertilizeUI->getPositionY() - std::max(highest - getWindow().height, 0.0f));
    // Beside the other two edges all moves together.
    float left = m_pFertilizeUI->convertToWorldSpace({}).x;
    float right = m_pFertilizeUI->convertToWorldSpace({m_pFertilizeUI->getContentSize().width, 0}).x;
    if (m_pProgressBar)
    {
        // The bar may be wider than the tools or have been moved aside above, so the outermost
        // edges of both count.
        left = std::min(left, m_pProgressBar->convertToWorldSpace({}).x);
        right = std::max(right, m_pProgressBar->convertToWorldSpace({m_pProgressBar->getContentSize().width, 0}).x);
    }
    // A left edge at -12 moves the panel 12 to the right, and a right edge 8 outside the window
    // moves it 8 to the left. Inside the window both terms are 0.
    setPositionX(getPositionX() + std::max(-left, 0.0f) - std::max(right - getWindow().width, 0.0f));
}

void AreaBaseStatusUI::onExit()
{
    stopTouches(this);
    // This timer belongs to the object and would go on after the panel has gone.
    m_pAreaBase->unschedule({m_pAreaBase.get(), &AreaBase::adjustAreaBasePopupPosition});
    CPanel::onExit();
}

/// The touch goes on to what lies below.
bool AreaBaseStatusUI::ccTouchBegan(engine::Touch*, engine::Event*)
{
    // Any touch closes the panel, but for crops it stays open. After removeStatusUI() no member is
    // used, as the panel may be gone.
    if (m_nFertilizeKind != FertilizeKindCrop)
        m_pAreaBase->removeStatusUI();
    return false;
}

void AreaBaseStatusUI::ccTouchMoved(engine::Touch*, engine::Event*) {}

void AreaBaseStatusUI::ccTouchEnded(engine::Touch*, engine::Event*) {}

bool AreaBaseStatusUI::respondToBackBtn()
{
    // Held here because the object is needed after removeStatusUI(), when the panel and its member
    // may no longer exist.
    const engine::Ref<AreaBase> object = m_pAreaBase;
    object->removeStatusUI();
    if (GameMap* const map = mapOf(object))
    {
        // Leaves the map without a running slide action and without a tapped object, as if nothing
        // had been chosen.
        map->setSlideAction(Slide_None);
        map->setLastTapedItem(nullptr);
    }
    return true;
}
