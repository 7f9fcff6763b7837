/*
 * Plays the short animations that show what the player gains from an object: products flying to
 * their barn, drops, icon bubbles, bursts of reward pictures, rising texts, stars, rings and a
 * bob. Many are chains of timed actions whose last step calls back into the area, which starts the
 * next stage or removes the sprite. Sprites live on the pan-and-zoom layer, the scene or the area,
 * so places are converted to the new parent's space first. Much depends on m_baseSprite, the
 * object's picture, and is skipped while that is null. Some steps come in pairs, such as
 * initBobbing with onBobbingEnd and preInput with postInput.
 */
#include "Game/Objects/AreaBase.h"

#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Ease.h"
#include "Engine/Action/Fade.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Signal.h"
#include "Engine/Base/Values.h"
#include "Engine/Platform/Random.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Render/SpriteFrame.h"
#include "Engine/Scene/Director.h"
#include "Framework/Engine/CEventCenter.h"
#include "Framework/Graphics/AutoRemoveSprite.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Graphics/Math/cgMath.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/GameSceneConstants.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/LabBarn/LabBarnController.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Drops/SurpriseDropLayer.h"
#include "Game/Objects/MapObjectTags.h"
#include "Game/Objects/MapOf.h"
#include "Game/Objects/RareSeeds/RareSeedsController.h"
#include "Game/Progress/Skills/Effect/SkillSheets.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/UI/Animation/CollectProductDemo.h"
#include "Game/UI/Animation/FlyExplosion.h"
#include "Game/UI/Animation/QMAnimation.h"
#include "Game/UI/Fx/FX.h"
#include "Library/Debugging/CCrashHandler.h"
#include "Library/Debugging/LogTypes.h"

#include <algorithm>
#include <cstdlib>
#include <filesystem>
#include <iterator>

using engine::Callback;
using engine::CallFunction;
using engine::Curve;
using engine::Delay;
using engine::Ease;
using engine::FadeIn;
using engine::FadeOut;
using engine::JumpBy;
using engine::JumpTo;
using engine::MoveBy;
using engine::Node;
using engine::Parallel;
using engine::Point;
using engine::RepeatForever;
using engine::ScaleTo;
using engine::Sequence;
using engine::Size;
using engine::Sprite;

namespace
{
// The rings take this many tags, counted up from firstPulseRing. Starting, running and stopping
// them must use the same number, or some rings would stay still or be left behind.
constexpr int pulseRings = 4;
constexpr int skillEffectZOrder = 10;
constexpr const char* experienceIcon = "icon_xp.png";

Zentik::CTextureManager* textures()
{
    return getApp()->getTextureManager();
}

// Bubbles divide their scale by this factor, and dropFly uses it as a lower bound for its own.
float contentScale()
{
    return engine::Director::instance()->getContentScaleFactor();
}

/// The icon goes to the barn by itself.
void showCollected(AreaBase* object, const Point& place, int productId, int count, bool forNeighbour, Sprite* icon,
                   bool loadsPicture)
{
    LayerPanZoom* const camera = sceneOf(object)->getPanZoomLayer();
    const StoreData* const product = GlobalData::instance()->getStoreData(productId);
    // The demo is made only when the layer, the icon and the product's data are all present;
    // otherwise no flight is shown and nothing else happens.
    CollectProductDemo* const demo = camera && icon && product ? CollectProductDemo::create() : nullptr;
    if (!demo)
        return;
    demo->setCount(count);
    demo->setName(product->getName());
    demo->setCurrentScene(object->getOwnerScene());
    demo->setSprite(icon);
    demo->setPosition(place);
    // flyToBarn asks for the picture to be loaded as well; flyToBarn2 stays with the sprite set
    // above.
    if (loadsPicture)
        demo->loadSprite(productId);
    demo->setIsForNeighbour(forNeighbour);
    camera->addChild(demo, mapEffectZOrder);
}

/// Puts an icon into a bubble, in place of the one before.
void fillBubble(Node* bubble, Sprite* icon, float scale)
{
    // The icon sits a little above the middle: in a bubble of 100 by 100 it lands at (50, 60). The
    // tag finds the icon to replace, so other children, such as an AwaitedIcon, are left alone.
    const Size size = bubble->getContentSize();
    icon->setPosition(size.width * 0.5f, size.height * 0.6f);
    icon->setScale(scale);
    bubble->removeChildByTag(MapObjectTag::bubbleIcon);
    bubble->addChild(icon, 1, MapObjectTag::bubbleIcon);
}

/// Lies in a bubble until the icon that it shows has been fetched.
class AwaitedIcon : public Node, public engine::has_slots
{
public:
    // The signal reports image downloads in general, not just the awaited one, so onFetched has to
    // sort them out.
    AwaitedIcon(AreaBase* object, int itemId) : m_object(object), m_itemId(itemId)
    {
        getApp()->getEventCenter()->imageResourceDownloaded.connect(this, &AwaitedIcon::onFetched);
    }

private:
    void onFetched(const char* path, const char* name, const char*)
    {
        // atoi reads the leading digits, so a name like "4021.png" matches item 4021. Other items
        // are ignored, and so is an event that comes once the area is gone or the node has no
        // parent.
        if (!path || !name || std::atoi(name) != m_itemId || !m_object || !getParent())
            return;
        // The parent may hold the last reference; without this one, removeFromParent could destroy
        // the node while its own method still runs.
        const engine::Ref<AwaitedIcon> keep(this);
        m_object->newSetIconImage(path, getParent());
        removeFromParent();
    }

    // Weak, since a download can outlast the area; onFetched tests it before use.
    engine::Weak<AreaBase> m_object;
    int m_itemId;
};

// Gives one of a number of even steps from 0 to just under 1: with 100 steps, a random 1234 leaves
// 34 and returns 0.34. The number of steps must not be zero.
float fraction(int steps)
{
    return static_cast<float>(engine::Random::next() % steps) / static_cast<float>(steps);
}
}

/// Its origin in the space of what the player pans and zooms.
Point AreaBase::getPlaceOnCamera()
{
    // World space is the common ground between the area and the layer. Without a layer the caller
    // gets the world position unchanged.
    const Point place = convertToWorldSpace({});
    const LayerPanZoom* const camera = sceneOf(this)->getPanZoomLayer();
    return camera ? camera->convertToNodeSpace(place) : place;
}

// Products that fly to where they are kept

void AreaBase::flyToAllBarn(int productId, int count, bool forNeighbour, int iconItemId)
{
    // The order decides: a rare seed plant goes to its own layer even if it also belongs in the
    // lab barn. Only the last branch makes use of count, forNeighbour and iconItemId.
    StoreData* const product = GlobalData::instance()->getStoreData(productId);
    if (isRareSeedsPlant(product))
    {
        const Point place = convertToWorldSpaceAR({});
        RareSeedsController::getInstance()->flyToRareLayer(productId, place.x, place.y);
    }
    else if (product && product->isInLabBarn())
        flyToLabBarn(productId);
    else
        flyToBarn(productId, forNeighbour, count, iconItemId);
}

// With iconItemId 0 the icon is looked up under the area's own id, otherwise under the given item.
// An item without store data gives an empty type, and product ids below 1 are ignored.
void AreaBase::flyToBarn(int productId, bool forNeighbour, int count, int iconItemId)
{
    if (productId < 1)
        return;
    const int iconItem = iconItemId ? iconItemId : getId();
    const StoreData* const item = GlobalData::instance()->getStoreData(iconItem);
    const std::string type = item ? item->getType() : "";
    showCollected(this, getPlaceOnCamera(), productId, count, forNeighbour,
                  GameUtil::getProductIconForAnim(iconItem, productId, type.c_str()), true);
}

// The simple form: one product, its icon looked up under the area's own id and type, with no
// further picture loaded.
void AreaBase::flyToBarn2(int productId, bool forNeighbour)
{
    if (productId < 1)
        return;
    showCollected(this, getPlaceOnCamera(), productId, 1, forNeighbour,
                  GameUtil::getProductIconForAnim(getId(), productId, m_areaData->getType().c_str()), false);
}

// The second argument is not used, so one icon flies whatever the amount. It hops sideways by 32
// and then 16 adjusted units, rests for a tenth of a second and reaches startLabBarnFlight after
// 0.9 seconds.
void AreaBase::flyToLabBarn(int productId, int)
{
    Sprite* const icon =
        productId > 0 ? GameUtil::getProductIconForAnim(getId(), productId, m_areaData->getType().c_str()) : nullptr;
    if (!icon)
        return;
    const Zentik::CGraphicsContext* const screen = getApp()->getGraphicsContext();
    GameScene* const scene = sceneOf(this);
    icon->setAnchorPoint({0.5f, 0.5f});
    // The icon becomes a child of the scene, not of the pan-and-zoom layer, so the area's anchor
    // point is taken through world space into the scene's coordinates.
    icon->setPosition(scene->convertToNodeSpace(convertToWorldSpaceAR({})));
    scene->addChild(icon);
    const auto hop = [screen](float way, float height) {
        return JumpBy::create(0.4f, {screen->adjustedX(way), 0}, screen->adjustedY(height), 1);
    };
    icon->runAction(
        Sequence::create({hop(32, 30), hop(16, 20), Delay::create(0.1f),
                          CallFunction::create(Callback<engine::Object*>{this, &AreaBase::startLabBarnFlight}, icon)}));
}

// Bridges the action's callback, which carries a single Object, and flyLabBarnAnim, which takes
// two arguments and reads only the second.
void AreaBase::startLabBarnFlight(engine::Object* icon)
{
    flyLabBarnAnim(dynamic_cast<Node*>(icon), icon);
}

void AreaBase::flyLabBarnAnim(Node*, engine::Object* icon)
{
    auto* const flying = dynamic_cast<Node*>(icon);
    // The stars start where the hops have left the icon, so its place is read only now. An object
    // that is no Node gets no stars and no flight.
    FlyExplosion* const stars = flying ? FlyExplosion::create(flying->convertToWorldSpaceAR({})) : nullptr;
    if (stars)
        stars->fly2(flying, controllers()->getLabBarnController()->getLabBarnAnimPos(false, true), nullptr, true);
}

void AreaBase::randomDrop(int itemId, int collectId, int spriteValue, int collectCount)
{
    LayerPanZoom* const camera = sceneOf(this)->getPanZoomLayer();
    if (!camera)
        return;
    SurpriseDropLayer* const drop = SurpriseDropLayer::create(itemId, collectId);
    if (!drop)
        return;
    drop->setPosition(getPlaceOnCamera());
    camera->addChild(drop, mapEffectZOrder);
    // A count of zero or less is not passed on, which leaves the layer with the value it was
    // created with.
    if (collectCount > 0)
        drop->setCollectCount(collectCount);
    drop->setSprite(spriteValue);
}

// Crops that were picked for a neighbour

void AreaBase::neighbourCropAction(int productId)
{
    constexpr float tooSmall = 10;
    LayerPanZoom* const camera = sceneOf(this)->getPanZoomLayer();
    if (!camera || productId < 1)
        return;
    // The picture is looked up by area and product: area 1200 and product 45 give 1200/45.png
    // below the resource path.
    const std::string file = QMUtils::getDocumentResourcePath(false, getId()) + "/" + std::to_string(getId()) + "/" +
                             std::to_string(productId) + ".png";
    Sprite* picture = std::filesystem::exists(file) ? Sprite::create(file) : nullptr;
    // Both sides must be under 10 for a picture to be turned down: 8 by 8 is replaced by the
    // experience icon, 8 by 40 is kept.
    if (!picture || (picture->getContentSize().width < tooSmall && picture->getContentSize().height < tooSmall))
        picture = textures()->spriteWithFrameNameSafe(experienceIcon);
    // The loaded picture only lends its frame; the sprite that goes on the map is this one.
    auto* const crop = engine::autoreleased(new AutoRemoveSprite);
    crop->setDisplayFrame(picture->getDisplayFrame());
    crop->setPosition(getPlaceOnCamera());
    camera->addChild(crop, mapEffectZOrder);
    dropJump(crop, false);
}

// Two hops that move the node down both axes by the same amount. With an adjusted length of 30, a
// node at (100, 100) lands at about (80, 80) and then at (70, 70). Both targets are worked out
// from the starting place before any action runs. After a second of rest, fly chooses between the
// flight to the counter and fading on the spot.
void AreaBase::dropJump(Node* node, bool fly)
{
    const float length = getApp()->getGraphicsContext()->adjustedScale(30);
    const Point way(length, length);
    const Point start = node->getPosition();
    const auto next = fly ? &AreaBase::dropFly : &AreaBase::dropFadeOut;
    node->runAction(
        Sequence::create({JumpTo::create(0.5f, start - way * 0.66f, 50, 1), JumpTo::create(0.3f, start - way, 20, 1),
                          Delay::create(1), CallFunction::create(Callback<Node*>{this, next})}));
}

// The fade only makes the node invisible; dropRemove must follow, or it would stay in its parent.
void AreaBase::dropFadeOut(Node* node)
{
    node->runAction(
        Sequence::create({FadeOut::create(2), CallFunction::create(Callback<Node*>{this, &AreaBase::dropRemove})}));
}

void AreaBase::dropRemove(Node* node)
{
    node->removeFromParent();
}

/// To the counter of operation points, in a curve through the middle of the screen.
void AreaBase::dropFly(Node* node)
{
    // removeFromParent below gives up the old parent's reference, and this one keeps the node
    // alive until the scene has taken it.
    const engine::Ref<Node> keep(node);
    GameScene* const scene = sceneOf(this);
    // Read before the node leaves its parent, because the conversion runs through the transforms
    // of the parents.
    const Point start = scene->convertToNodeSpace(node->convertToWorldSpaceAR({}));
    node->removeFromParent(false);
    scene->addChild(node, 0);
    node->setPosition(start + Point(0, 40));
    HUDLayer* const hud = scene->getHUDLayer2();
    if (!hud)
        return;

    // Both halves of the flight last 1.4 seconds: the curve by itself, and the scaling as 0.2 +
    // 0.2 + 0.4 + 0.2 + 0.4. If one is changed, the other has to follow, or the pulse and the
    // arrival drift apart.
    constexpr float rate = 3;
    const Size window = engine::Director::instance()->getWindowSize();
    // A content scale of 2 and an adjusted scale of 1.5 give 0.8 * 2 = 1.6.
    const float scale = 0.8f * std::max(contentScale(), getApp()->getGraphicsContext()->adjustedScale(1));
    const auto pulse = [scale] { return Ease::create(ScaleTo::create(0.4f, scale * 1.05f), Curve::InOut, rate); };
    // The node was detached without cleanup, so earlier actions are ended here before the flight
    // starts to move and scale it.
    node->stopAllActions();
    node->runAction(Sequence::create(
        {Ease::create(Parallel::create({engine::BezierTo::create(1.4f, start, {window.width / 2, window.height / 2},
                                                                 scene->convertToNodeSpace(hud->getOPPosition())),
                                        Sequence::create({Delay::create(0.2f), ScaleTo::create(0.2f, scale), pulse(),
                                                          Delay::create(0.2f), pulse()})}),
                      Curve::InOut, rate),
         CallFunction::create(Callback<Node*>{this, &AreaBase::dropRemove})}));
}

// A bubble with an icon

Node* AreaBase::newShowItemIcon(bool customIcon, const char* iconFrame, int itemId, const char* backgroundFrame,
                                float scale, int tag)
{
    // Returns the bubble, or null when there is no picture to hang it on. The bubble is a child of
    // that picture and carries the caller's tag.
    if (!m_baseSprite)
        return nullptr;
    const float factor = contentScale();
    const Size object = m_baseSprite->getContentSize();
    Sprite* const bubble =
        textures()->spriteWithFrameNameSafe(backgroundFrame ? backgroundFrame : "panelui_deccoin.png");
    const Size size = bubble->getContentSize();
    bubble->setScale(scale / factor);
    bubble->setAnchorPoint({0.5f, 0});
    // The bubble stands on its bottom edge above the object. With an object 200 high, a bubble 100
    // high and a factor of 2, its foot is at 240 - 25 = 215.
    bubble->setPosition(object.width * 0.5f, object.height * 1.2f - size.height * 0.5f / factor);
    m_baseSprite->addChild(bubble, 5, tag);

    if (customIcon)
    {
        Sprite* const icon = textures()->spriteWithFrameNameSafe(iconFrame ? iconFrame : "");
        // Fits the icon to 70% of the bubble's width: a bubble of 100 and an icon of 140 give a
        // scale of 0.5. The bound of 1 prevents a division by zero for an empty picture.
        fillBubble(bubble, icon, size.width * 0.7f / std::max(1.0f, icon->getContentSize().width));
    }
    else if (GlobalData::instance()->getStoreData(itemId))
    {
        // No file name means that the picture has yet to be fetched. The bubble then gets a
        // waiting animation and an AwaitedIcon, which calls newSetIconImage once the download is
        // reported.
        const char* const file = getApp()->getResourceManager()->loadResourceForItemIcon(itemId);
        if (file && *file)
            newSetIconImage(file, bubble);
        else
        {
            FX::addWaittingAnimation(bubble, size.width / 2, size.height / 2);
            bubble->addChild(engine::autoreleased(new AwaitedIcon(this, itemId)));
        }
    }

    // Growing and rising share this time, so each round of 2.4 seconds ends at the scale and
    // height where it began and the endless repeat doesn't creep.
    constexpr float swing = 1.2f; ///< seconds
    bubble->runAction(RepeatForever::create(Parallel::create(
        {Sequence::create({ScaleTo::create(swing, scale * 1.02f / factor), ScaleTo::create(swing, scale / factor)}),
         Sequence::create({MoveBy::create(swing, {0, 10}), MoveBy::create(swing, {0, -10})})})));
    return bubble;
}

// Keeps the icon's proportions and fills at most 80% of the bubble: for a bubble of 100 by 80 and
// an icon of 200 by 100, the smaller ratio 0.5 gives a scale of 0.4. If the picture can't be
// loaded, the bubble stays as it was, with its waiting animation.
void AreaBase::newSetIconImage(const char* path, Node* bubble)
{
    Sprite* const icon = path && bubble ? Sprite::create(path) : nullptr;
    if (!icon)
        return;
    constexpr float part = 0.8f;
    FX::delWaittingAnimation(bubble);
    const Size room = bubble->getContentSize();
    const Size size = icon->getContentSize();
    fillBubble(bubble, icon, part * std::min(room.width / size.width, room.height / size.height));
}

bool AreaBase::collectItemIconShowed()
{
    return false;
}

// Reward pictures that burst out of the object

void AreaBase::rewardItemsAction(const std::string& picture, const std::vector<std::string>& texts)
{
    // Fifteen copies start 0.07 seconds apart, the last after 0.98 seconds; the device named below
    // gets five. The picture's name travels in an engine::String, since the callback carries an
    // Object.
    constexpr float interval = 0.07f;
    std::string device;
    QMUtils::getDeviceModel(device);
    const int count = device == "iPad1,1" ? 5 : 15;
    for (int i = 0; i < count; ++i)
        runAction(Sequence::create({Delay::create(static_cast<float>(i) * interval),
                                    CallFunction::create(Callback<engine::Object*>{this, &AreaBase::appearNamed},
                                                         engine::String::create(picture))}));
    // The words need an amount and a name: "5" and "XP" become "+ 5 XP". They rise together with
    // the last picture, hence count - 1.
    if (texts.size() < 2)
        return;
    runAction(Sequence::create({Delay::create(static_cast<float>(count - 1) * interval),
                                CallFunction::create(Callback<engine::Object*>{this, &AreaBase::showRewardText},
                                                     engine::String::create("+ " + texts[0] + " " + texts[1]))}));
}

// The cast is unchecked, so only an engine::String may be passed to this callback.
void AreaBase::appearNamed(engine::Object* picture)
{
    appear(this, static_cast<engine::String*>(picture)->text());
}

void AreaBase::appear(Node*, const std::string& picture)
{
    if (picture.empty() || !m_baseSprite)
        return;
    constexpr float width = 30;
    constexpr float spread = 15;
    // The name is tried as a file first and then as a sprite frame, unless the flag says that
    // pictures come from frames.
    Sprite* copy = m_bUseFramePictures ? nullptr : Sprite::create(picture);
    if (!copy)
        copy = textures()->spriteWithFrameNameSafe(picture.c_str());
    // Brings each picture to a width of 30, so one that is 120 wide is scaled to 0.25.
    copy->setScale(width / std::max(1.0f, copy->getContentSize().width));
    // The copy becomes a child of the area, so the middle of the base sprite is converted to the
    // area's space. The random shift of up to 15 each way keeps copies from covering one another.
    const Point middle = convertToNodeSpace(m_baseSprite->convertToWorldSpaceAR({}));
    copy->setPosition(middle + Point(cgMath::Rand(-spread, spread), cgMath::Rand(-spread, spread)));
    addChild(copy, mapEffectZOrder);
    itemSpriteAction(copy, copy->getPosition());
}

// The point and the last argument are not used; the jump starts from the sprite's current
// position.
void AreaBase::itemSpriteAction(Sprite* sprite, const Point&, void*)
{
    if (!sprite)
        return;
    constexpr float farthest = 200;
    // Lands at the same height, up to 0.86 * 200 = 172 to either side. Fading begins after 0.4
    // seconds and takes 0.5, so the sprite is removed shortly before its one-second jump would
    // end.
    const Point end = sprite->getPosition() - Point(0.86f * cgMath::Rand(-farthest, farthest), 0);
    sprite->runAction(Parallel::create(
        {Ease::create(JumpTo::create(1, end, 100, 1), Curve::Out, 0.8f),
         Sequence::create({Delay::create(0.4f), CallFunction::create(Callback<Node*>{this, &AreaBase::fadeOut})})}));
}

void AreaBase::fadeOut(Node* sprite)
{
    sprite->runAction(Sequence::create(
        {FadeOut::create(0.5f), CallFunction::create(Callback<Node*>{this, &AreaBase::removeSprite})}));
}

void AreaBase::removeSprite(Node* sprite)
{
    sprite->removeFromParent();
}

// Builds the same words as rewardItemsAction but shows them at once, without pictures. Fewer than
// two texts show nothing.
void AreaBase::rewardLabelAction(Node*, const std::vector<std::string>& texts)
{
    if (texts.size() >= 2)
        showTextAnimation(("+ " + texts[0] + " " + texts[1]).c_str(), false, false);
}

void AreaBase::showRewardText(engine::Object* text)
{
    showTextAnimation(static_cast<engine::String*>(text)->c_str(), false, false);
}

// Texts that rise

void AreaBase::showTextAnimation(const char* text, bool rewardList, bool overlay)
{
    if (!text)
        return;
    const int zOrder = rewardList ? 0 : HUD_ZORDER + 1; // words can be read beside the screen's edge, too
    // The label goes to the scene, while the base sprite only helps to place it. Without that
    // sprite no text appears and a message goes to the crash handler instead.
    if (m_baseSprite)
        return QMAnimation::showAnimatedLabel(text, getAnimationPosition(), {}, sceneOf(this), rewardList, overlay,
                                              zOrder);
    getApp()->getCrashHandler()->reportCrashDebugMessage(LogCategory::CrashDebug,
                                                         "NULL pointer in AreaBase::showTextAnimation, tag = %d", 1);
}

// Adds up the positions of the area and its picture in the space of the area's parent, then
// converts the sum to world space. Without a parent the sum is returned as it is.
Point AreaBase::getAnimationPosition()
{
    const Point place = m_baseSprite ? getPosition() + m_baseSprite->getPosition() : getPosition();
    return getParent() ? getParent()->convertToWorldSpace(place) : place;
}

// Stars over an object with a skill, and rings around a collection house

void AreaBase::runStarAction(float)
{
    if (!m_baseSprite)
        return;
    const Size size = m_baseSprite->getContentSize();
    // Stars share the tag of the skill effect. An effect that is already there serves as their
    // holder, and stopSkillEffect removes both kinds with one call.
    Node* holder = m_baseSprite->childByTag(MapObjectTag::skillEffect);
    if (!holder)
    {
        holder = Node::create();
        holder->setPosition(size.width * 0.5f, 0);
        m_baseSprite->addChild(holder, skillEffectZOrder, MapObjectTag::skillEffect);
    }
    constexpr int pictures = 10;
    const std::string frame = "reclaim_light_" + std::to_string(engine::Random::next() % pictures + 1) + ".png";
    Sprite* const star = textures()->spriteWithFrameNameSafe(frame.c_str());
    star->setAnchorPoint({0.5f, 0});
    // Scatters stars around the holder. For a picture of 200 by 100 and fractions of 0.5, a star
    // starts at (-20, -5) and rises by 0.85 * 100 = 85 before it removes itself.
    star->setPosition(size.width * (fraction(100) * 0.4f - 0.3f), size.height * (fraction(100) * 0.3f - 0.2f));
    holder->addChild(star, skillEffectZOrder);
    const float rise = (fraction(100) * 0.5f + 0.6f) * std::trunc(size.height);
    star->runAction(Sequence::create({MoveBy::create(0.8f, {0, rise}), engine::RemoveSelf::create()}));
}

// Adds all rings at once, invisible and at scale zero, and lets runCircleAnim wake them one by
// one. The index must be back at 0 before that first call.
bool AreaBase::startCircleAnim()
{
    /// GL's names for "source alpha" and "one".
    constexpr engine::BlendFunc shining{0x0302, 1};
    const std::string file = findSkillFile("skillResources/circle.png");
    for (int i = 0; i < pulseRings; ++i)
    {
        Sprite* const ring = textures()->spriteWithFileNameSafe(file.c_str());
        ring->setOpacity(0);
        ring->setScale(0);
        // Adds the ring's light to what lies beneath, so overlapping rings grow brighter.
        ring->setBlendFunc(shining);
        addChild(ring, 0, MapObjectTag::firstPulseRing + i);
    }
    m_nCircleAnimIndex = 0;
    runCircleAnim();
    return true;
}

// Starts the ring at the current index, then calls itself again half a second later until the last
// one runs. Rings begin at 0, 0.5, 1 and 1.5 seconds and each repeats a round of 3 seconds, which
// keeps them out of step. A missing ring ends the chain.
void AreaBase::runCircleAnim()
{
    auto* const ring = dynamic_cast<Sprite*>(childByTag(MapObjectTag::firstPulseRing + m_nCircleAnimIndex));
    if (!ring)
        return;
    ring->runAction(RepeatForever::create(Sequence::create(
        {Parallel::create({ScaleTo::create(1, 0.8f), FadeIn::create(0.4f)}),
         Parallel::create({ScaleTo::create(1, 1.4f), FadeOut::create(0.4f)}), ScaleTo::create(1, 0)})));
    if (++m_nCircleAnimIndex < pulseRings)
        runAction(
            Sequence::create({Delay::create(0.5f), CallFunction::create(Callback<>{this, &AreaBase::runCircleAnim})}));
}

// A call of runCircleAnim that is still pending finds no ring afterwards and ends there.
void AreaBase::stopCIrcleAnim()
{
    for (int i = 0; i < pulseRings; ++i)
        removeChildByTag(MapObjectTag::firstPulseRing + i);
}

// A tapped object bobs

bool AreaBase::getIsNeedBobbing()
{
    // Without a map on screen, or with the map in any other state, a tap causes no bob unless it
    // is forced.
    const GameMap* const map = mapOnScreen();
    return map && map->getState() == GameMapState_normal;
}

void AreaBase::initBobbing()
{
    if (!m_baseSprite) // its picture isn't on the phone
        return;
    // onBobbingEnd puts these values back, so they must be read before the bob changes anchor,
    // position or scale.
    m_bobbingAnchor = m_baseSprite->getAnchorPoint();
    m_bobbingPosition = m_baseSprite->getPosition();
    m_bobbingScale = {m_baseSprite->getScaleX(), m_baseSprite->getScaleY()};
}

// Force skips only the check of the map's state. A bob that is still running is not restarted,
// since initBobbing would then save the changed anchor and position as the original ones.
void AreaBase::runBobbingAnimation(bool force)
{
    const std::string kind = m_areaData->getKind();
    if (!m_baseSprite || m_bBobbing || (!force && !getIsNeedBobbing()) || kind == "upgrader_animal" ||
        kind == "upgrader_machine")
        return;
    const float x = m_baseSprite->getScaleX();
    const float y = m_baseSprite->getScaleY();
    initBobbing();
    const float height = m_baseSprite->getContentSize().height;
    // Moving the anchor to the bottom edge would lift the picture, so it is lowered by the same
    // amount: height 100, scale 1 and anchor 0.5 make 50. The squash then works from the foot.
    m_baseSprite->setPosition(m_baseSprite->getPosition() - Point(0, y * height * m_baseSprite->getAnchorPoint().y));
    m_baseSprite->setAnchorPoint({0.5f, 0});

    constexpr float third = 0.13333334f;
    // Only the height changes, between 0.9 and 1.1 of its own scale, and the last step returns to
    // it after about two thirds of a second.
    m_baseSprite->runAction(
        Sequence::create({ScaleTo::create(0.1f, x, 0.9f * y), Ease::create(ScaleTo::create(third, x, y), Curve::BackIn),
                          ScaleTo::create(third, x, 1.1f * y), Ease::create(ScaleTo::create(0.1f, x, y), Curve::BackIn),
                          ScaleTo::create(0.1f, x, 0.9f * y), ScaleTo::create(0.1f, x, y),
                          CallFunction::create(Callback<>{this, &AreaBase::onBobbingEnd})}));
    m_bBobbing = true;
}

// Undoes the changes of runBobbingAnimation and does nothing when no bob is under way. It stops
// every action on the picture, not just the bob. The width needs no reset because the bob keeps
// it.
void AreaBase::onBobbingEnd()
{
    if (!m_bBobbing || !m_baseSprite)
        return;
    m_baseSprite->stopAllActions();
    m_baseSprite->setAnchorPoint(m_bobbingAnchor);
    m_baseSprite->setPosition(m_bobbingPosition);
    m_baseSprite->setScaleY(m_bobbingScale.y);
    m_bBobbing = false;
}

// Work with a progress bar

void AreaBase::preInput(engine::Object*)
{
    // Has the progress bar follow every tenth of a second until postInput ends it.
    schedule({this, &AreaBase::updateProgressBarPosition}, 0.1f);
}

void AreaBase::postInput(engine::Object* input)
{
    const auto* const parameters = dynamic_cast<engine::Dictionary*>(input);
    if (!parameters)
        return;
    // Reached only with a dictionary; any other input returns above and leaves the schedule
    // running.
    unschedule({this, &AreaBase::updateProgressBarPosition});
    const auto* const type = dynamic_cast<engine::String*>(parameters->objectForKey("type"));
    if (type && type->text() == "Purchase")
        setObjectHighlight(false);
}

// Ends a purchase without a progress bar having run, by handing postInput the dictionary it
// expects. The type "Purchase" makes it clear the highlight.
void AreaBase::performPurchase()
{
    const bool isPlot = m_areaData->getAreaType() == AreaTypeSoil;
    const char* const title = Zentik::localized(isPlot ? "progressbar_title_plowing" : "progressbar_title_loading");
    engine::Dictionary* const parameters = engine::Dictionary::create();
    parameters->setObject(engine::String::create(title), "name");
    parameters->setObject(engine::String::create("Purchase"), "type");
    postInput(parameters);
}
