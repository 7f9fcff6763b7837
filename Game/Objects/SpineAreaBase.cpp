/*
 * Loads an item's skeleton, centres it on the root node that the derived object supplies, and
 * plays its animations along with effects on the ground node. loadSpine has to succeed first,
 * since the play methods do nothing without a skeleton. Finished animations come back through a
 * listener to onSpineAnimationCompleted, which clears the ground and passes the name on to the
 * derived object. The ground effects share one tag, so a new one replaces the one before.
 */
#include "Game/Objects/SpineAreaBase.h"

#include "Engine/Action/Motion.h"
#include "Engine/Base/Geometry.h"
#include "Engine/Platform/Random.h"
#include "Engine/Scene/Director.h"
#include "Engine/Skeleton/SkeletonAnimation.h"
#include "Framework/Audio/CAudioService.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Session/Application/GameApplication.h"

using engine::Node;
using engine::Point;
using engine::Size;
using engine::SkeletonAnimation;

namespace
{
constexpr int groundEffectTag = 1001;
constexpr float moveSeconds = 0.2f;
constexpr const char* construction = "upgrade";
// Also the stem of numbered variants such as "saodong1" and "saodong2".
constexpr const char* tapAnswer = "saodong";

/// The skeleton's files without their endings: among the downloads, else in what the game ships with.
std::string findSkeleton(const std::string& folder, const std::string& name)
{
    // Only the .json decides which folder is used, so the other files must lie beside it. The
    // result may name a file that doesn't exist, which callers check.
    const std::string path = "/" + folder + "/" + name;
    const std::string downloaded = QMUtils::getResourcePath() + path;
    return QMUtils::fileExistsAtPath(downloaded + ".json") ? downloaded : QMUtils::getAppropriateResourcePath() + path;
}

float density()
{
    return engine::Director::instance()->getContentScaleFactor();
}

/// Where a slot of the skeleton is, in the space of the ground.
Point slotOnGround(const Node* slot, const Node* ground)
{
    // Goes through world space because slot and ground have different parents, so both need their
    // final places in the scene.
    return ground->convertToNodeSpace(slot->convertToWorldSpace({}));
}
}

SpineAreaBase::SpineAreaBase() = default;

SpineAreaBase::~SpineAreaBase()
{
    // The listener captures this object, while the root node may keep the skeleton alive longer.
    // Clearing it prevents a call into a destroyed object.
    if (skeleton)
        skeleton->setCompleteListener({});
}

bool SpineAreaBase::loadSpine(int itemId)
{
    const std::string id = std::to_string(itemId);
    const std::string path = findSkeleton(id, id);
    if (!QMUtils::fileExistsAtPath(path + ".json"))
        return false;
    getApp()->getTextureManager()->loadTextureSheetToTexSet((path + ".plist").c_str());
    SkeletonAnimation* const loaded =
        SkeletonAnimation::createWithJsonFile(path + ".json", path + ".atlas", 0.5f / density());
    // Nothing is stored until both the skeleton and its root exist, so a failed load leaves the
    // previous state in place.
    Node* const root = getSpineRoot();
    if (!loaded || !root)
        return false;
    spineId = itemId;
    // Must be set before getSpineSize below, which measures this member.
    skeleton = loaded;
    loaded->setCompleteListener([this](engine::TrackEntry* entry)
                                { onSpineAnimationCompleted(entry->animation->name.c_str()); });
    const Size size = getSpineSize();
    loaded->setPosition(size.width / 2, size.height / 2);
    root->setContentSize(size);
    root->addChild(loaded);
    saodongCount = 0;
    // Counts up to the first gap: with variants 1, 2 and 4 the count is 2, and the fourth is never
    // drawn.
    while (loaded->hasAnimation(tapAnswer + std::to_string(saodongCount + 1)))
        ++saodongCount;
    // Off stage the world positions are not settled yet, so the ground effect has to wait for a
    // later initView.
    if (root->isRunning())
        initView();
    return true;
}

// The name serves as both folder and file. The caller must add the result to a node, and gets null
// when there are no files. A density of 2 with an adjusted scale of 1.5 gives a scale of 1/3.
SkeletonAnimation* SpineAreaBase::loadSpineFx(const char* name)
{
    const std::string path = findSkeleton(std::string("spine_common/") + name, name);
    if (!QMUtils::fileExistsAtPath(path + ".json"))
        return nullptr;
    const float scale = 1 / (density() * getApp()->getGraphicsContext()->adjustedScale(1));
    return SkeletonAnimation::createWithJsonFile(path + ".json", path + ".atlas", scale);
}

void SpineAreaBase::initView()
{
    Node* const ground = getGroundRoot();
    if (!skeleton || !ground)
        return;
    // The slot search below relies on this map, so it is refreshed first.
    skeleton->updateSlotNodeMap();
    const Node* const slot = skeleton->findSlotNode("ground_bg");
    SkeletonAnimation* const effect = slot ? loadSpineFx("ground_bg") : nullptr;
    if (!effect)
        return;
    effect->setPosition(slotOnGround(slot, ground));
    // Taking the old effect away first lets this run repeatedly without stacking effects. Order -1
    // puts the new one behind.
    ground->removeChildByTag(groundEffectTag);
    ground->addChild(effect, -1, groundEffectTag);
    effect->setAnimation("idle", true);
}

Size SpineAreaBase::getSpineSize()
{
    constexpr float least = 0.5f;
    if (!skeleton)
        return {};
    const Size footprint = skeleton->getSlotSize("Area");
    // Both sides must exceed the minimum: an area of 0.4 by 90 falls back to the bounding box.
    return footprint.width > least && footprint.height > least ? footprint : skeleton->getBoundingBox().size;
}

void SpineAreaBase::assignSlotMapNode(std::map<std::string, Node*>& nodes)
{
    if (!skeleton)
        return;
    skeleton->updateSlotNodeMap();
    skeleton->assignSlotNode(nodes);
}

// Animations

bool SpineAreaBase::playSpineAnimation(const char* name, bool loop)
{
    return skeleton && skeleton->setAnimation(name, loop);
}

void SpineAreaBase::onSpineAnimationCompleted(const char* name)
{
    const std::string played = name; // the next animation may end this one's entry
    Node* const ground = getGroundRoot();
    // The end of construction leaves the effect standing. The end of another animation removes
    // whichever effect is there, including the one from initView.
    if (ground && played != construction)
        ground->removeChildByTag(groundEffectTag);
    onResourceAnimationCompleted(played.c_str());
}

void SpineAreaBase::playSaodongAnimation()
{
    // With 3 variants, a draw of 7 gives 7 % 3 + 1 = 2, so "saodong2" plays. Without variants the
    // plain name is tried, then the looping idle.
    if (saodongCount > 0)
        playSpineAnimation((tapAnswer + std::to_string(engine::Random::next() % saodongCount + 1)).c_str(), false);
    else if (!playSpineAnimation(tapAnswer, false))
        playSpineAnimation("idle", true);
}

void SpineAreaBase::playMoveUpAnimation()
{
    if (!skeleton)
        return;
    getApp()->getAudioService()->playEffect("liftMachine.mp3");
    const Size size = getSpineRoot()->getContentSize();
    // Rises from the middle to the top edge of the root: at a height of 100, from 50 to 100.
    moveSkeleton({size.width / 2, size.height / 2}, {size.width / 2, size.height});
    isMovedUp = true;
}

void SpineAreaBase::playMoveDownAnimation()
{
    if (!skeleton)
        return;
    // The descent starts this far above the middle, wherever the skeleton is at that moment. At a
    // root height of 100 it goes from 106 to 50.
    constexpr float height = 56;
    const Size size = getSpineRoot()->getContentSize();
    const Point middle(size.width / 2, size.height / 2);
    isMovedUp = false;
    moveSkeleton(middle + Point(0, height), middle);
}

/// What lies on the ground shows only while the object stands there.
void SpineAreaBase::moveSkeleton(const Point& from, const Point& to)
{
    // An unfinished move would otherwise keep pulling the skeleton towards its old target.
    skeleton->stopAllActions();
    skeleton->setPosition(from);
    skeleton->runAction(engine::MoveTo::create(moveSeconds, to));
    Node* const ground = getGroundRoot();
    // A start above the target means putting down, which shows the effect. A lift hides it as the
    // move begins, not when it ends.
    if (Node* const effect = ground ? ground->childByTag(groundEffectTag) : nullptr)
        effect->setVisible(from.y > to.y);
}

void SpineAreaBase::playConstructionAnimation()
{
    if (!skeleton)
        return;
    getApp()->getAudioService()->playEffect("buildMachine.mp3");
    playSpineAnimation(construction, false);
    Node* const ground = getGroundRoot();
    skeleton->updateSlotNodeMap();
    // Two slot names are accepted, the first preferred. Lacking both, or the ground node, the
    // skeleton still plays its own animation, just without the extra effect.
    const Node* slot = skeleton->findSlotNode("upgradeArea");
    if (!slot)
        slot = skeleton->findSlotNode("upgrade_fx");
    SkeletonAnimation* const effect = ground && slot ? loadSpineFx("upgrade_fx0") : nullptr;
    if (!effect)
        return;
    effect->setPosition(slotOnGround(slot, ground));
    ground->removeChildByTag(groundEffectTag);
    // Order 1 puts this effect in front, unlike the one from initView that it replaces.
    ground->addChild(effect, 1, groundEffectTag);
    effect->setAnimation(1, construction, false);
}
