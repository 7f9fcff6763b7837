/*
 * Slides the seed panel in and out at the right edge and keeps its knob, its counter and the
 * table's scrolling in step. moveMenu() is the switch for both ways: on the way in it builds the
 * list and a new SeedsTableView, and finishedMove() removes that table once it has slid out.
 * Dragging or tapping the knob's column goes through ratioAt() and scrollTo() to the table, while
 * the table's own scrolling comes back through reactAtOffset(). Both directions share
 * m_indicatorTop and m_indicatorBottom as the ends of the way, and the counter reads m_shownSeeds,
 * which is null until the first opening.
 */
#include "Game/Goods/Shop/SeedPicker/SeedsShopLayer.h"

#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Input/Touch.h"
#include "Engine/Input/Touches.h"
#include "Engine/Render/SpriteFrameCache.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/Barn/ShopData.h"
#include "Game/Goods/Shop/CShopController.h"
#include "Game/Goods/Shop/SeedPicker/SeedsCell.h"
#include "Game/Goods/Shop/SeedPicker/SeedsTableView.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Widget/Pieces.h"

#include <algorithm>
#include <cstdio>
#include <string>
#include <tuple>

using engine::Array;
using engine::Point;
using engine::Rect;
using engine::Ref;
using engine::Size;

namespace
{
// Times both the slide and the wait before finishedMove(). If the wait were shorter, the table
// would vanish while still in view.
constexpr float slideSeconds = 0.3f;
constexpr int tableTag = 0;
constexpr int backgroundTag = 1103;
constexpr int aboveTable = 100;
constexpr const char* sheet = "sellSeed.plist";

Zentik::CGraphicsContext* graphics()
{
    return getApp()->getGraphicsContext();
}

/// What a screen with rounded corners cuts off at its side.
float sideInset()
{
    return graphics()->adjustedScale(static_cast<float>(graphics()->getScreenRoundedRectangleOffset()));
}

/// The shop's list, null before the catalogue has come.
Array* shopSeeds()
{
    return static_cast<Array*>(controllers()->getShopController()->getShopDict()->objectForKey("seeds"));
}

/// From the sheet, or a file of its own: no farm needs all boards.
engine::SpriteFrame* findBoard(const char* picture)
{
    // The loaded frames are asked first. Otherwise a sprite made from the file serves just to lend
    // its frame, and null tells the caller to leave the board alone.
    if (engine::SpriteFrame* const known = engine::SpriteFrameCache::instance()->frame(picture))
        return known;
    const engine::Sprite* const own = engine::Sprite::create(picture);
    return own ? own->getDisplayFrame() : nullptr;
}

/// Whether it grows on the farm and map in view, and is for sale now.
bool isForHere(StoreData* seed, bool waterMap)
{
    // The null check has to stay in front, since the rest reads the seed. The resort level counts
    // on the water map alone.
    return seed && !isRareSeedsPlant(seed) && seed->canUseInCurrentMap(waterMap) &&
           controllers()->getShopController()->isShopItemForScene(seed->getId(), currentScene()) &&
           (!waterMap || GlobalData::instance()->getPlayerData()->getResortLevel() >= seed->getResortLevel());
}

void dropEndedSales(Array& seeds)
{
    // Walks from the end, so that removing an entry does not shift those still to be looked at.
    for (int i = seeds.count() - 1; i >= 0; --i)
        if (!controllers()->getShopController()->isItemNotExpired(
                GlobalData::instance()->getStoreData(static_cast<StoreData*>(seeds.objectAtIndex(i))->getId())))
            seeds.removeAt(i);
}
}

bool SeedsShopLayer::Progress::hasUnlocked(const StoreData& seed) const
{
    // Both thresholds must be met: at level 20 with 0 points, a seed that needs level 15 and 10
    // points stays locked.
    return level >= seed.getUnlockLevel() && developPoints >= seed.getUnlockDevelopPoints();
}

SeedsShopLayer::Progress SeedsShopLayer::currentProgress()
{
    const PlayerData* const player = GlobalData::instance()->getPlayerData();
    const auto& limited = controllers()->getShopController()->getLimitedShopItemContext()->getLimitedList();
    // Of the limited items just the number is kept, which is enough for unlockSeeds() to notice
    // that the list has grown or shrunk.
    return {player->getLevel(), player->getDevelopPoints(), static_cast<int>(limited.size())};
}

SeedsShopLayer* SeedsShopLayer::create()
{
    // The limited items are brought up to date before the panel exists, so that init() and the
    // first list work on the current shop data.
    controllers()->getShopController()->updateShopDataForLimitation();
    return engine::make<SeedsShopLayer>();
}

SeedsShopLayer* SeedsShopLayer::find()
{
    // The farm, its HUD and the panel may each be absent, and a node of another class under the
    // same tag counts as absent too.
    GameScene* const farm = GameScene::sharedInstance();
    const engine::Node* const hud = farm ? farm->getHUDLayer() : nullptr;
    return hud ? dynamic_cast<SeedsShopLayer*>(hud->childByTag(HUDTag::seedPicker)) : nullptr;
}

bool SeedsShopLayer::init()
{
    // Without the catalogue there is no panel, because initSeedsData() walks the shop's list
    // without checking it again.
    if (!Layer::init() || !shopSeeds())
        return false;
    getApp()->getTextureManager()->loadTextureSheet(sheet);
    m_background = makeSprite("planting_back.png");
    const Size window = getWindow();
    const Size& board = m_background->getContentSize();
    m_background->setScaleY(std::max(1.f, window.height / board.height)); // a tablet is higher than the board
    // The content size leaves out the scale, so it is multiplied in here. A board 320 high in a
    // window of 768 is scaled by 2.4, and the table gets 768 less the margin.
    m_tableSize = {board.width, board.height * m_background->getScaleY() - graphics()->adjustedY(25)};
    m_background->setPosition(window.width - m_tableSize.width / 2, window.height / 2);
    addChild(m_background, 0, backgroundTag);
    // The layer keeps this shift for good, and moveMenu() moves its children instead. With a board
    // 100 wide and an inset of 10, a child moved by -110 ends 10 to the left of its place in the
    // window, clear of the rounded corner.
    setPosition(m_tableSize.width, 0); // out of sight
    addIndicator();
    addNum();
    return true;
}

void SeedsShopLayer::onEnter()
{
    Layer::onEnter();
    m_isActive = true;
    startTouches(this, true);
}

void SeedsShopLayer::onExit()
{
    // Touches stop before the base class leaves the scene, the reverse of the order in onEnter().
    stopTouches(this);
    m_isActive = false;
    Layer::onExit();
}

// Sliding in and out

void SeedsShopLayer::moveMenu(bool rareSeeds, bool waterMap, bool cropHarvester)
{
    // The water map goes before the second farm. Elsewhere the picture is null and the board keeps
    // the frame it has.
    const char* const picture = waterMap                                ? "planting_back_blue.png"
                                : currentScene() == SceneTypeSecondFarm ? "planting_back_green.png"
                                                                        : nullptr;
    if (engine::SpriteFrame* const frame = picture ? findBoard(picture) : nullptr)
        m_background->setDisplayFrame(frame);
    // A call during a slide is dropped. The moves are relative, so a second one started halfway
    // would leave the pieces beside their places.
    if (m_isMoving)
        return;

    const float inset = sideInset();
    // Minus is to the left, into view.
    const float direction = m_isMenuMoved ? 1 : -1;
    if (!m_isMenuMoved)
    {
        if (rareSeeds)
            initRareSeedsData();
        else
            initSeedsData(waterMap);
        // The table and the counter read this same list, so the number of seeds agrees in both.
        m_shownSeeds = rareSeeds ? m_rareSeeds : m_seeds;
        // Has to come before the table is made: its constructor loads the rows, and
        // tableCellAtIndex() looks up their order in this index list.
        SeedsCell::resetIdxList(m_shownSeeds->count());
        getApp()->getTextureManager()->loadTextureSheet(sheet);
        const Size window = getWindow();
        const float cellWidth = makeSprite("planting_whiteback.png")->getContentSize().width;
        // Half of the inset is taken off here and the other half by the table's own slide below.
        // Together they make one whole inset, so the cells end up centred on the board, 2 to the
        // right of its middle.
        const Rect area(window.width - (cellWidth + m_tableSize.width + inset) / 2 + 2,
                        (window.height - m_tableSize.height) / 2 - graphics()->adjustedY(5), cellWidth,
                        m_tableSize.height + 1);
        addChild(engine::autoreleased(new SeedsTableView(this, m_shownSeeds, area, cropHarvester)), 0, tableTag);
    }

    // Makes a new action on each call, one for each node that slides.
    const auto slide = [direction](float way) { return engine::MoveBy::create(slideSeconds, {direction * way, 0}); };
    const float whole = m_tableSize.width + inset;
    // A new table starts at its top, so the knob goes there too. The slide changes x alone and
    // leaves this height as it is.
    m_indicator->setPositionY(m_indicatorTop);
    for (engine::Node* const node : {m_background.get(), m_indicator.get(), m_counter.get()})
        node->runAction(slide(whole));
    if (engine::Node* const seeds = table())
        seeds->runAction(slide(m_tableSize.width + inset / 2));
    // The layer does not move itself; it runs the clock that reports the end of the children's
    // slide.
    runAction(engine::Sequence::create(
        {engine::Delay::create(slideSeconds), engine::CallFunction::create({this, &SeedsShopLayer::finishedMove})}));
    setNumByIndex(1);
    m_isMoving = true;
    // Turned over at the start of the slide, so getIsMenuMoved() tells where the panel is heading,
    // and finishedMove() reads the same value as the state reached.
    m_isMenuMoved = !m_isMenuMoved;
}

void SeedsShopLayer::finishedMove()
{
    m_isMoving = false;
    // After sliding in, the table is needed. After sliding out it goes, and the next opening makes
    // one for its own list.
    if (!m_isMenuMoved)
        removeChildByTag(tableTag);
}

SeedsTableView* SeedsShopLayer::table() const
{
    // Null before the first opening and after the panel has slid out, so callers check it.
    return dynamic_cast<SeedsTableView*>(childByTag(tableTag));
}

// The seeds

void SeedsShopLayer::initSeedsData(bool waterMap)
{
    // Away from the second farm the list is kept between openings: ended sales are dropped and
    // newly unlocked seeds are added. On the second farm it is made anew, as the choice there also
    // depends on the map.
    if (m_seeds && currentScene() != SceneTypeSecondFarm)
    {
        dropEndedSales(*m_seeds);
        return unlockSeeds();
    }
    m_seeds = Array::create();
    // Noted together with the list, since unlockSeeds() later adds what lies between this progress
    // and the current one.
    m_progress = currentProgress();
    for (engine::Object* const entry : *shopSeeds())
    {
        StoreData* const seed = GlobalData::instance()->getStoreData(static_cast<ShopData*>(entry)->getId());
        if (isForHere(seed, waterMap) && m_progress.hasUnlocked(*seed))
            m_seeds->addObject(Ref<ShopData>::adopt(new ShopData(static_cast<ShopData*>(entry))));
    }
}

void SeedsShopLayer::unlockSeeds()
{
    const Progress now = currentProgress();
    // Nothing has been gained since the list was made, so the walk through the catalogue is
    // spared.
    if (now.level <= m_progress.level && now.developPoints <= m_progress.developPoints &&
        now.limitedItems == m_progress.limitedItems)
        return;
    for (engine::Object* const entry : *shopSeeds())
    {
        StoreData* const seed = GlobalData::instance()->getStoreData(static_cast<ShopData*>(entry)->getId());
        // Takes just the seeds that crossed their threshold in between, which keeps those already
        // listed from being added twice. Going from level 10 to 12 adds seeds of levels 11 and 12
        // but not 10, if the points suffice.
        if (isForHere(seed, false) && now.hasUnlocked(*seed) && !m_progress.hasUnlocked(*seed))
            m_seeds->addObject(Ref<ShopData>::adopt(new ShopData(static_cast<ShopData*>(entry))));
    }
    // The additions stand at the end, so the whole list is put in order again.
    sortSeeds(m_seeds);
    // Must come after the loop, which still compares with the old progress.
    m_progress = now;
}

void SeedsShopLayer::sortSeeds(Array* seeds)
{
    std::vector<Ref<StoreData>> sorted;
    for (engine::Object* const seed : *seeds)
        sorted.emplace_back(static_cast<StoreData*>(seed));
    // Compares the pairs in turn: level 5 with id 12, then level 5 with id 30, then level 7 with
    // id 10.
    std::ranges::sort(sorted, {},
                      [](const Ref<StoreData>& seed) { return std::tuple(seed->getUnlockLevel(), seed->getId()); });
    // The references in the vector keep the seeds alive while the array lets go of them.
    seeds->removeAll();
    for (const Ref<StoreData>& seed : sorted)
        seeds->addObject(seed);
}

/// The scripts tell them as "(id,count,number),(id,count,number)".
void SeedsShopLayer::initRareSeedsData()
{
    // A new array and an empty map come first, so a script that fails or says nothing leaves an
    // empty list and not the previous one.
    m_rareSeeds = Array::create();
    m_rareCounts.clear();
    CLuaHelper::Values results;
    if (!CLuaHelper::executeGlobalFunction("rare_seeds/controller", "getSeedsIdArray", results, 1) || results.empty())
        return;
    const std::string text = CLuaHelper::getStringValue(results[0]);
    // Each opening bracket starts a group, and the third number is not read. From
    // "(101,3,1),(102,0,2)" seed 101 comes with a count of 3, while 102 is passed over because its
    // count is 0.
    for (size_t group = text.find('('); group != std::string::npos; group = text.find('(', group + 1))
    {
        int id = 0;
        int count = 0;
        if (std::sscanf(text.c_str() + group, "(%d,%d", &id, &count) != 2 || count <= 0)
            continue;
        StoreData* const seed = GlobalData::instance()->getStoreData(id);
        if (!seed)
            continue;
        m_rareSeeds->addObject(seed);
        // If an id comes twice, the seed is listed twice but the last count holds for both.
        m_rareCounts[id] = count;
    }
}

int SeedsShopLayer::getRareCount(int seedId) const
{
    // Looks the seed up without adding an entry for one that is not there.
    const auto found = m_rareCounts.find(seedId);
    return found == m_rareCounts.end() ? 0 : found->second;
}

// The place in the list

void SeedsShopLayer::addIndicator()
{
    m_indicator = makeSprite("planting_button.png");
    const Size size = m_indicator->getContentSize();
    const Size window = getWindow();
    // Both ends are places for the knob's centre, hence the half heights. In a window 320 high,
    // with a knob of 40 and a scale of 1, it travels from 285 down to 25.
    m_indicatorTop = window.height - size.height / 2 - graphics()->adjustedY(15);
    m_indicatorBottom = size.height / 2 + graphics()->adjustedY(5);
    m_indicator->setPosition(window.width - size.width / 2 - graphics()->adjustedX(6), m_indicatorTop);
    addChild(m_indicator, aboveTable);
}

void SeedsShopLayer::addNum()
{
    m_counter = makeSprite("planting_blackback.png");
    const Size size = m_counter->getContentSize();
    const Size window = getWindow();
    // Hung by its upper right corner, one own height below the top of the window.
    m_counter->setAnchorPoint({1, 1});
    m_counter->setPosition(window.width, window.height - size.height);
    addChild(m_counter, aboveTable);
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getSubStatNumberFont();
    m_counterText = engine::Label::create("", font.fontFile, static_cast<float>(font.size));
    m_counterText->setPosition(size.width / 2, size.height / 2);
    m_counter->addChild(m_counterText);
    // No list has been shown yet, so this writes "0/0".
    setNumByIndex(1);
}

void SeedsShopLayer::setNumByIndex(int index)
{
    constexpr int highestPosition = 50;
    const int count = m_shownSeeds ? m_shownSeeds->count() : 0;
    // The lower bound is applied first and the count last, so an empty list gives 0 and not 1.
    // Index 0 of 8 shows "1/8", and index 60 of 80 shows "50/80".
    const int position = std::min(count, std::clamp(index, 1, highestPosition));
    m_counterText->setString(std::to_string(position) + "/" + std::to_string(count));
}

void SeedsShopLayer::setNumByRatio(float ratio)
{
    // A ratio of 0.55 over 10 seeds gives 5. A ratio of 0 gives 0, which setNumByIndex() lifts to
    // 1.
    setNumByIndex(static_cast<int>(static_cast<float>(m_shownSeeds ? m_shownSeeds->count() : 0) * ratio));
}

void SeedsShopLayer::reactAtOffset(float ratio)
{
    // The table can be pulled beyond its ends, but the knob stays on its way. With ends at 285 and
    // 25, a ratio of 0.5 puts it at 155.
    m_indicator->setPositionY(m_indicatorTop - (m_indicatorTop - m_indicatorBottom) * std::clamp(ratio, 0.f, 1.f));
    // Counts from 1: a ratio of 0.55 over 10 seeds gives 6, and at the end the 11 is cut to 10 by
    // setNumByIndex().
    setNumByIndex(static_cast<int>(static_cast<float>(m_shownSeeds ? m_shownSeeds->count() : 0) * ratio + 1));
}

float SeedsShopLayer::ratioAt(float y) const
{
    // The reverse of the sum in reactAtOffset(): with ends at 285 and 25, a height of 155 gives
    // (285 - 155) / 260 = 0.5.
    return std::clamp((m_indicatorTop - y) / (m_indicatorTop - m_indicatorBottom), 0.f, 1.f);
}

void SeedsShopLayer::scrollTo(float ratio)
{
    setNumByRatio(ratio);
    if (SeedsTableView* const seeds = table())
        seeds->setContentOffset(ratio);
}

bool SeedsShopLayer::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    // Measured in the board's own space, where its scale is already undone, so the plain content
    // height is right. The width takes in the strip beside the rounded corner.
    const Rect panel(0, 0, m_tableSize.width + sideInset(), m_background->getContentSize().height);
    if (!panel.contains(m_background->convertTouchToNodeSpace(touch)))
        return false;
    const Size size = m_indicator->getContentSize();
    // The knob can be caught beside its picture: if it is 40 wide, the area runs from -20 to 60.
    m_isDragging =
        Rect(-size.width / 2, 0, size.width * 2, size.height).contains(m_indicator->convertTouchToNodeSpace(touch));
    m_isTouchMoved = false;
    return true;
}

void SeedsShopLayer::ccTouchMoved(engine::Touch* touch, engine::Event*)
{
    // Set for drags elsewhere on the panel too, so that ccTouchEnded() does not take them for a
    // tap.
    m_isTouchMoved = true;
    if (!m_isDragging)
        return;
    const float y = std::clamp(convertTouchToNodeSpace(touch).y, m_indicatorBottom, m_indicatorTop);
    m_indicator->setPositionY(y);
    scrollTo(ratioAt(y));
}

void SeedsShopLayer::ccTouchEnded(engine::Touch* touch, engine::Event* event)
{
    const Point point = convertTouchToNodeSpace(touch);
    const Size size = m_indicator->getContentSize();
    // The whole strip in which the knob travels, twice as wide as the knob. A tap there jumps to
    // that place, and ratioAt() holds the result between 0 and 1.
    const Rect column(m_indicator->getPosition().x - size.width, m_indicatorBottom - size.height / 2, size.width * 2,
                      m_indicatorTop + size.height);
    if (!m_isTouchMoved && column.contains(point))
        scrollTo(ratioAt(point.y));
    else if (m_isTouchMoved && m_isDragging && table())
        table()->stopScrolling();
    // Both flags are cleared however the touch ends, ready for the next one.
    ccTouchCancelled(touch, event);
}

void SeedsShopLayer::ccTouchCancelled(engine::Touch*, engine::Event*)
{
    m_isDragging = false;
    m_isTouchMoved = false;
}
