/*
 * A tree that is cut for wood with saws and disappears when its wood is used up. harvest() merely
 * opens the choice of saws; cutTree() then pays, books the wood, restarts the growth and plays an
 * animation. The wood flies from a timer shortly after, and completedAnimationSequenceNamed() ends
 * the cut: the tree either shows its growth again or fades out and leaves the map. m_bCutting and
 * m_bFalling keep touches away in the meantime.
 */
#include "Game/Objects/Plants/WoodTree.h"

#include "Engine/Render/Sprite.h"
#include "Framework/Audio/CAudioService.h"
#include "Framework/Graphics/CGraphicsUtil.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/UI/CLayoutManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Objects/AreaData.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/UI/Fx/FX.h"

#include <string_view>

namespace
{
constexpr int complete = 100;
constexpr int percentPerStage = 25;
// The power of a saw is also the wood it takes. Any other power is paid for with a super saw.
constexpr int normalSaw = 1;

constexpr const char* allWood = "WoodNum";
constexpr const char* woodLeft = "curWoodNum";
}

WoodTree* WoodTree::create(AreaData* record)
{
    auto* const tree = new WoodTree(record);
    return engine::autoreleased(tree, tree->init());
}

WoodTree::WoodTree(AreaData* record) : Tree(record) {}

WoodTree::~WoodTree() = default;

bool WoodTree::init()
{
    // This already loads the layout, through the overridden initBaseSprite, before the wood is
    // counted.
    if (!Tree::init())
        return false;
    setWoodNum(m_areaData->getIntValue("wood_harvest_time"));
    // Ten cuts in all with 3 used leave 7.
    setCurWoodNum(getWoodNum() - m_areaData->getIntValue("times_used"));
    // In this class the field holds the name of a timeline, not a path; onEnter plays it.
    m_currentImagePath = getCurrentStateTimeLine();
    m_bHarvested = false;
    return true;
}

int WoodTree::getWoodNum() const
{
    // Both counts live in the record, so the tree keeps no copy that could differ from it.
    return m_areaData->getIntValue(allWood);
}

void WoodTree::setWoodNum(int count)
{
    m_areaData->setIntValue(allWood, count);
}

int WoodTree::getCurWoodNum() const
{
    return m_areaData->getIntValue(woodLeft);
}

void WoodTree::setCurWoodNum(int count)
{
    // A strong saw may take more than is left: 2 less 3 is kept as 0.
    m_areaData->setIntValue(woodLeft, std::max(0, count));
}

// Its look is an animated layout; the base sprite is empty and tells where that stands

bool WoodTree::initBaseSprite()
{
    m_baseSprite = engine::Sprite::create();
    m_baseSprite->setScale(Zentik::CGraphicsUtil::getScaleValueForSprite(m_baseSprite));
    m_baseSprite->setPosition(static_cast<float>(m_areaData->getOffsetX()),
                              static_cast<float>(m_areaData->getOffsetY()));
    if (m_areaData->getFlipped() > 0)
        m_baseSprite->setScaleX(-m_baseSprite->getScaleX());
    addChild(m_baseSprite);
    return loadCutTreeCCB();
}

bool WoodTree::loadCutTreeCCB()
{
    Zentik::CTextureManager* const textures = getApp()->getTextureManager();
    // The sheets come before the layout, so that its frames are there when it is read.
    textures->loadTextureSheet(QMUtils::getAvailableResourcePath("CutTree.plist", false).c_str());
    const std::string id = std::to_string(getId());
    const std::string path = QMUtils::getResourcePath() + "/" + id + "/" + id;
    textures->loadTextureSheet((path + ".plist").c_str());

    engine::AnimationManager* animations = nullptr;
    m_pCutLayout = getApp()->getLayoutManager()->loadCCBILayout((path + ".ccbi").c_str(), this, &animations);
    m_pAnimationManager = animations;
    if (!m_pCutLayout || !animations)
        return false;
    const float scale = engine::Director::instance()->getContentScaleFactor();
    if (scale > 1)
        m_pCutLayout->setScale(scale);
    m_pCutLayout->setPosition(static_cast<float>(m_areaData->getOffsetX()),
                              static_cast<float>(m_areaData->getOffsetY()));
    if (m_baseSprite)
    {
        m_pCutLayout->setPosition(m_baseSprite->getPosition());
        // An empty sprite has no size of its own. With the layout's size, the touch box, the glow
        // and the wave fit what the player sees.
        m_baseSprite->setContentSize(m_pCutLayout->getContentSize());
    }
    if (m_areaData->getFlipped() > 0)
        m_pCutLayout->setScaleX(-m_pCutLayout->getScaleX());
    // Added to the tree and not to the base sprite, so it stays visible when playCutingAnimation
    // hides that sprite.
    addChild(m_pCutLayout);
    return true;
}

const char* WoodTree::getCurrentStateTimeLine()
{
    const int percent = remainingProcessingTimeInPercentage();
    if (percent >= complete)
        m_areaData->setPollinated(0);
    // 60 percent gives index 2 and 100 percent gives index 4, so the table needs five entries.
    return timelines[percent / percentPerStage];
}

void WoodTree::changeState(float)
{
    if (getWoodNum() < 1)
        return;
    const char* const timeline = getCurrentStateTimeLine();
    // A string is compared with a text here, so equal names count as equal and a running animation
    // is not restarted.
    if (m_currentImagePath != timeline)
    {
        m_currentImagePath = timeline;
        if (m_pAnimationManager)
            m_pAnimationManager->runAnimationsForSequenceNamed(timeline);
    }
    // The timer was started under the name of the base class and has to be stopped under the same
    // one.
    if (remainingProcessingTimeInPercentage() >= complete)
        unschedule({this, &Tree::changeState});
}

/// A cut tree shows itself again when the animation has ended.
void WoodTree::scheduleChangeState() {}

void WoodTree::onEnter()
{
    Tree::onEnter();
    if (!m_pAnimationManager)
        return;
    // The manager reports the end of each animation to this tree; onExit takes that back, so no
    // report comes to a tree that has left.
    m_pAnimationManager->setDelegate(this);
    m_pAnimationManager->runAnimationsForSequenceNamed(m_currentImagePath.c_str());
    // The player has left the farm while it fell. The server has no such tree any more.
    if (isFelled() && !m_bFalling)
        playRemoveAnimation();
}

void WoodTree::onExit()
{
    if (m_pAnimationManager)
        m_pAnimationManager->setDelegate(nullptr);
    Tree::onExit();
}

void WoodTree::setOpacity(unsigned char opacity)
{
    // The visible parts sit inside the layout, so each of them needs the new opacity.
    if (m_pCutLayout)
        FX::setRecursiveOpacity(m_pCutLayout, opacity);
    Tree::setOpacity(opacity);
}

bool WoodTree::getIsNeedBobbing()
{
    const GameMap* const map = getGameMap();
    // Unlike other trees, this one bobs when ripe too, but not outside the normal mode.
    return map && map->getState() == GameMapState_normal && getCurrentState() != PlantStatePollinated && m_baseSprite &&
           !m_bBobbing;
}

bool WoodTree::isFelled() const
{
    // A total of 0 means that no wood was counted, not that the tree is gone.
    return getWoodNum() > 0 && getCurWoodNum() < 1;
}

void WoodTree::ccTouchEnded(engine::Touch* touch, engine::Event* event)
{
    if (!m_bFalling && !m_bCutting && !isFelled())
        Tree::ccTouchEnded(touch, event);
}

// A ripe tree offers the saws, and a saw cuts it

void WoodTree::harvest()
{
    removeStatusUI();
    GameMap* const map = getGameMap();
    if (!map)
        return;
    // If the player closes the choice without a saw the flag stays set, and the next tap just
    // opens it again.
    if (!m_bHarvested)
    {
        if (map->getState() != GameMapState_normal)
            askForNormalMap();
        m_bHarvested = true;
        map->setLastTapedItem(this);
    }
    map->setSelectionObject(this);
    showStatusUI(false);
}

void WoodTree::cutTree(int power)
{
    const bool isNormal = power == normalSaw;
    const PlayerData* const player = GlobalData::instance()->getPlayerData();
    removeStatusUI();
    // Growth restarts with the cut, so a second call is also stopped by the percentage, not by the
    // flags alone.
    if (m_bCutting || m_bFalling || remainingProcessingTimeInPercentage() < complete ||
        (isNormal ? player->getNormalSawCount() : player->getSuperSawCount()) < 1)
        return;
    m_cutPower = power;
    GlobalData::instance()->deductSaw(isNormal, 1);
    setActualNum(m_areaData->getMoveTobarFactor());
    // Has to come before gather(), which overwrites the actual number with the total. With power 3
    // and a factor of 2 both use 6; in the other order 18 would be saved.
    collectProductAction(actionParameters({{"saw", std::to_string(power)}}), power);
    gather(power * getActualNum());
    setCurWoodNum(getCurWoodNum() - power);
    // Taken from the bounded count: with 10 in all and 2 left, a power of 3 gives 10 used, not 11.
    m_areaData->setTimesUsed(getWoodNum() - getCurWoodNum()); // for when it is built anew
    m_bHarvested = false;
    m_bCutting = true;
    playCutingAnimation();
}

void WoodTree::playCutingAnimation()
{
    constexpr float secondsToWood = 0.2f;
    // A layout that is missing gets a second try. If that fails too, the timer below still
    // delivers the wood and ends the cut.
    if (m_pCutLayout || loadCutTreeCCB())
    {
        const bool isNormal = m_cutPower == normalSaw;
        m_pCutLayout->setVisible(true);
        if (m_baseSprite)
            m_baseSprite->setVisible(false);
        // cutTree has already lowered the count, so the last cut is seen as felled here and the
        // tree falls.
        m_pAnimationManager->runAnimationsForSequenceNamed(isFelled() ? (isNormal ? fallSequence : superFallSequence)
                                                                      : (isNormal ? cutSequence : superCutSequence));
        getApp()->getAudioService()->playEffect("cutting_tree.mp3");
    }
    // The pointer names the base method, but the call is virtual and reaches the override below.
    scheduleOnce({this, &Tree::preHarvestTree}, secondsToWood);
}

void WoodTree::preHarvestTree(float)
{
    // The wood was booked in cutTree, so it is shown here and not gathered again.
    showHarvest();
    m_bCutting = false;
}

void WoodTree::completedAnimationSequenceNamed(const char* name)
{
    const std::string_view sequence = name;
    if (sequence == fallSequence || sequence == superFallSequence)
        playRemoveAnimation();
    if (sequence != cutSequence && sequence != superCutSequence)
        return;
    // In a long frame the animation ends before the wood has flown.
    if (m_bCutting)
    {
        // The timer has to go first, or the same wood would fly twice.
        unschedule({this, &Tree::preHarvestTree});
        preHarvestTree(0.f);
    }
    // The base version is named because the override is empty. showHarvest calls that one in the
    // middle of a cut, where a growth timeline would break off the animation.
    Tree::scheduleChangeState();
}

void WoodTree::playRemoveAnimation()
{
    constexpr float seconds = 0.5f;
    // Set before the fade, so that touches are ignored and onEnter does not start a second one.
    m_bFalling = true;
    FX::recursiveRunFadeTo(this, seconds, 0);
    // The delay is as long as the fade, so the tree is invisible when it leaves the map.
    runAction(engine::Sequence::create(
        {engine::Delay::create(seconds), engine::CallFunction::create({this, &WoodTree::removeFelled})}));
}

void WoodTree::removeFelled()
{
    if (GameMap* const map = getGameMap())
        map->removeObject(this);
}

void WoodTree::destroy()
{
    removeFromParent();
}
