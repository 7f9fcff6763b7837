/*
 * Builds the game's moving effects: guide hands, pulsing signs, rewards that fly to a place,
 * jumping buttons, and dust or stars around farm objects. Most functions put together a tree of
 * engine actions and hand it to a node, which plays it over the following frames, so they return
 * before the effect is over. The icon flights share makeFlyingIcon() for the picture and fly() for
 * the path, which takes its curve from the trail table. Effects that need the farm's map ask
 * mapOnScreen() and do nothing without one.
 */
#include "Game/Common/Util/GameUtil.h"

#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Ease.h"
#include "Engine/Action/Fade.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"
#include "Engine/Files/Files.h"
#include "Engine/Platform/Random.h"
#include "Engine/Render/SpriteFrame.h"
#include "Engine/Render/SpriteFrameCache.h"
#include "Engine/Scene/Director.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/AutoRemoveSprite.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/StoreData.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/Shop/PayMethod.h"
#include "Game/Guides/Pointers/GuideHand.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Animation/QMAnimation.h"
#include "Game/UI/Animation/Trail.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Fx/Particles/DustContainerV2.h"
#include "Game/UI/Fx/Particles/StarDustContainer.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Widget/IconNodeUtil.h"

#include <algorithm>
#include <cstring>

using engine::Delay;
using engine::IntervalAction;
using engine::MoveBy;
using engine::MoveTo;
using engine::Node;
using engine::Parallel;
using engine::Point;
using engine::RepeatForever;
using engine::ScaleTo;
using engine::Sequence;
using engine::Sprite;

namespace
{
// One above the stars that showStarAnimation() adds to the map, so they can't cover the hand.
constexpr int guideZOrder = BIGGER_ZORDER + 1;

constexpr int amountFontSize = 13;
constexpr float flyingIconSize = 60;
/// Smaller pictures stand for missing ones.
constexpr float leastIconSize = 10;

const Zentik::CGraphicsContext& graphics()
{
    return *getApp()->getGraphicsContext();
}

IntervalAction* thereAndBack(IntervalAction* action)
{
    // Needs a relative action such as MoveBy or ScaleBy, whose opposite is known beforehand: a
    // move by (0, 10) is followed by one by (0, -10).
    return Sequence::create({action, action->reverse()});
}

Sprite* showHand(Node* parent, const Point& position, int zOrder, bool turned)
{
    GuideHand* const hand = GuideHand::create();
    parent->addChild(hand, zOrder);
    hand->pointAt(position, turned ? GuideHand::Direction::Down : GuideHand::Direction::Up);
    return hand;
}

// Makes a caption such as "+5". With a size of 0 or less it takes the size that the font manager
// gives for amountFontSize.
engine::Label* makeAmountLabel(int amount, float size)
{
    const std::string text = "+" + std::to_string(amount);
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getTabTitleFont(amountFontSize);
    engine::Label* const label =
        engine::Label::create(text, font.fontFile, size > 0 ? size : static_cast<float>(font.size));
    label->enableStroke({0, 0, 0}, 0);
    return label;
}

/// Null without the frame.
AutoRemoveSprite* makeFlyingIcon(const char* frameName, float scale)
{
    Sprite* const picture = getApp()->getTextureManager()->spriteWithFrameNameSafe(frameName);
    const auto icon = engine::autoreleased(new AutoRemoveSprite);
    if (!picture || !icon->initWithFrame(picture->getDisplayFrame()))
        return nullptr;
    const engine::Size& size = icon->getContentSize();
    // The smaller ratio fits the longer side to 60 and keeps the proportions: a frame of 120 by 80
    // gets min(0.5, 0.75) = 0.5 and shows as 60 by 40, before the caller's scale.
    icon->setScale(std::min(flyingIconSize / size.width, flyingIconSize / size.height) * scale);
    return icon;
}

// Times are in seconds. Both callers set show later than delay, by 0.25 or by 1.
struct Flight
{
    Point from;
    Point to;
    float delay;
    float show;
    float duration;
};

// The index picks the two curve values from the trail table and must be below its size; both
// callers limit their loops to that. Only the icon with index 0 gets a show time of 0 and the flag
// for the first.
void fly(Sprite* icon, int index, const Flight& flight)
{
    const auto& [start, end] = trail[index];
    const bool isFirst = index == 0;
    FX::moveToPosExpIcon(icon, flight.to, flight.from.x, flight.from.y, start, end, flight.delay,
                         isFirst ? 0 : flight.show, true, isFirst, flight.duration);
}

// One side of at least 10 is enough: 40 by 4 counts as a picture, 4 by 4 and null don't.
bool isPicture(const Sprite* sprite)
{
    return sprite &&
           (sprite->getContentSize().width >= leastIconSize || sprite->getContentSize().height >= leastIconSize);
}

// The order of the files is their priority. Null when none of them exists.
Sprite* spriteFromFirst(std::initializer_list<std::string> files)
{
    for (const std::string& file : files)
        if (engine::Files::exists(file))
            return Sprite::create(file);
    return nullptr;
}

// Prefers a picture made for this item and product together, and falls back to the product's
// general icon. Without an item there is only the general one. The result may still be tiny, so
// the caller checks it with isPicture().
Sprite* findProductIcon(int itemId, int productId, const std::string& type)
{
    if (itemId == 0)
        return IconNodeUtil::createItemSprite(productId);

    const std::string product = std::to_string(productId) + ".png";
    const std::string folder = QMUtils::getDocumentResourcePath(false, itemId) + "/";
    Sprite* icon = nullptr;
    // These types try a loaded frame first: item 12 and product 34 give "12_output_34.png". If it
    // is missing or too small, 34.png from the item's folder replaces it, and if that is missing
    // too, icon is null and the general icon is used.
    if (type == "gear" || type == "animals")
    {
        const std::string frame = std::to_string(itemId) + "_output_" + product;
        if (engine::SpriteFrame* const picture = engine::SpriteFrameCache::instance()->frame(frame))
            icon = Sprite::create(picture);
        if (!isPicture(icon))
            icon = spriteFromFirst({folder + product});
    }
    else
    {
        // The deeper path wins: for item 12 and product 34 this is 12/34.png within the folder,
        // then 34.png.
        icon = spriteFromFirst({folder + std::to_string(itemId) + "/" + product, folder + product});
    }
    return icon ? icon : IconNodeUtil::createItemSprite(productId);
}

// Works for both particle containers. The corners keep the object's own numbers, 0 to 3, which the
// callers use again in setLineState().
template <class Dust> Dust* makeDust(const AreaBase& object)
{
    const auto dust = engine::autoreleased(new Dust);
    dust->setVertices(object.getVertex(0), object.getVertex(1), object.getVertex(2), object.getVertex(3));
    return dust;
}
}

// Guides

engine::Action* GameUtil::getArrowAction(float scaleDuration, float scale, float moveDuration, const Point& offset)
{
    // Each half runs there and back, so it takes twice its duration, and a round lasts as long as
    // the longer half: 0.3 and 0.5 seconds make a round of 1 second.
    return RepeatForever::create(Parallel::create({thereAndBack(engine::ScaleBy::create(scaleDuration, scale)),
                                                   thereAndBack(MoveBy::create(moveDuration, offset))}));
}

void GameUtil::setupArrowAnimation(Sprite* sprite, bool vertical, float, bool flipped)
{
    if (!sprite)
        return;
    sprite->stopAllActions();
    // The turn is added to the rotation the sprite already has, so each call turns it further: a
    // sideways, flipped arrow gains 90 + 180 = 270 degrees.
    sprite->setRotation(sprite->getRotation() + (vertical ? 0 : 90) + (flipped ? 180 : 0));
    const Point way = vertical ? Point(0, 10) : Point(10, 0);
    sprite->runAction(
        RepeatForever::create(thereAndBack(engine::Ease::create(MoveBy::create(0.4f, way), engine::Curve::Out, 3))));
}

Sprite* GameUtil::showArrowToObject(Node* parent, const Point& position, bool turned)
{
    constexpr int zOrder = 100;
    return parent ? showHand(parent, position, zOrder, turned) : nullptr;
}

Sprite* GameUtil::showArrowToMapPosition(int x, int y)
{
    GameMap* const map = mapOnScreen();
    // The hand becomes a child of the map, so it moves along when the map does.
    return map ? showHand(map, map->convertToScreen(MapPosition(x, y)), guideZOrder, true) : nullptr;
}

void GameUtil::runWarningSignAction(Node* node, int tag)
{
    if (!node)
        return;
    // The pulse is built around the present scale and ends at it: from 0.5 it goes to 0.6, 0.45,
    // 0.55 and back to 0.5. Call this while the node is at rest, or a swollen scale becomes the
    // new base.
    const float scale = node->getScale();
    engine::Action* const pulse = RepeatForever::create(
        Sequence::create({ScaleTo::create(0.2f, 1.2f * scale), ScaleTo::create(0.2f, 0.9f * scale),
                          ScaleTo::create(0.2f, 1.1f * scale), ScaleTo::create(0.15f, scale), Delay::create(2)}));
    // With the tag, this endless action can be found or stopped without touching the node's
    // others.
    pulse->setTag(tag);
    node->runAction(pulse);
}

void GameUtil::showBubbleAnimation(Node* node, float duration, bool adjustsToContentScale)
{
    if (!node)
        return;
    // The scales are absolute and replace the node's own: it swings between 1.304 and 1.2, or
    // between 0.652 and 0.6 at a content scale factor of 2.
    const float scale = adjustsToContentScale ? engine::Director::instance()->getContentScaleFactor() : 1;
    node->runAction(RepeatForever::create(Parallel::create(
        {Sequence::create({ScaleTo::create(duration, 1.304f / scale), ScaleTo::create(duration, 1.2f / scale)}),
         Sequence::create({MoveBy::create(duration, {0, 10}), MoveBy::create(duration, {0, -10})})})));
}

// Rewards

void GameUtil::setupClaimRewardAnimation(Node* node, const Point& target)
{
    if (!node)
        return;
    const int aside = engine::Random::next() % 20 - 10;
    const Point rise(graphics().adjustedX(static_cast<float>(aside)), graphics().adjustedY(50));
    node->runAction(Sequence::create(
        {Parallel::create({engine::FadeIn::create(0.3f), MoveBy::create(0.3f, rise), ScaleTo::create(0.3f, 1.5f)}),
         Parallel::create({ScaleTo::create(0.5f, 0.75f), MoveTo::create(0.5f, target)})}));
    // Runs beside the sequence above, which takes 0.3 + 0.5 = 0.8 seconds. The fade begins at 0.6
    // and ends at 0.8, as the node reaches the target. The node stays in its parent afterwards.
    node->runAction(Sequence::create({Delay::create(0.6f), engine::FadeOut::create(0.2f)}));
}

void GameUtil::runRewardFlyToPosition(Node* node, const Point& target, int amount, float scale,
                                      const engine::Callback<>& arrived, const engine::Callback<Node*>& done)
{
    if (!node)
        return;
    if (amount)
    {
        engine::Label* const label = makeAmountLabel(amount, 0);
        // Anchored at its left middle, so the text starts at the node's right edge however long it
        // is.
        label->setAnchorPoint({0, 0.5f});
        label->setPosition(node->getContentSize().width, node->getContentSize().height / 2);
        node->addChild(label);
    }

    // An array, because the two calls are optional. The node reaches the target after 0.5 + 0.3 +
    // 0.5 = 1.3 seconds; arrived runs then, and done 0.1 seconds later. Without done the node
    // stays there at half the given scale.
    engine::Array* const steps = engine::Array::create();
    steps->addObject(ScaleTo::create(0.5f, 1.2f * scale));
    steps->addObject(Delay::create(0.3f));
    steps->addObject(Parallel::create({engine::Ease::create(MoveTo::create(0.5f, target), engine::Curve::In, 2),
                                       ScaleTo::create(0.5f, 0.5f * scale)}));
    if (arrived)
        steps->addObject(engine::CallFunction::create(arrived));
    steps->addObject(Delay::create(0.1f));
    if (done)
        steps->addObject(engine::CallFunction::create(done));
    node->runAction(Sequence::create(steps));
}

void GameUtil::flyOverHud(Node* reward, const Point& target)
{
    constexpr int inFrontOfHud = 20;
    GameScene* const farm = GameScene::sharedInstance();
    HUDLayer* const hud = farm ? farm->getHUDLayer2() : nullptr;
    Node* const parent = reward ? reward->getParent() : nullptr;
    if (!hud || !parent)
        return;
    // The parent may hold the last reference, and removing the reward would then delete it. This
    // one keeps it alive until the HUD has taken it.
    const engine::Ref<Node> kept(reward);
    // Goes through world coordinates so that the reward keeps its place in the window under its
    // new parent. The target isn't converted and must be in the HUD's coordinates.
    const Point place = hud->convertToNodeSpace(parent->convertToWorldSpace(reward->getPosition()));
    // A move still running would go on in the old parent's coordinates and pull the reward away
    // from its new place.
    reward->stopAllActions();
    reward->removeFromParent();
    reward->setPosition(place);
    hud->addChild(reward, inFrontOfHud);
    runRewardFlyToPosition(reward, target, 0, reward->getScale(), {hud, &HUDLayer::giftBoxHighLight},
                           {hud, &HUDLayer::starRemoved});
}

void GameUtil::playIconsFlyToAnimation(Node* parent, const Point& from, const Point& to, const char* frameName,
                                       int amount, int zOrder, int count, float duration)
{
    if (!parent || !frameName)
        return;
    // Each icon needs its own entry of the trail, so a larger count is cut to the table's size. A
    // count of 0 or less makes none.
    for (int i = 0; i < std::min<int>(count, std::size(trail)); ++i)
    {
        Sprite* const icon = makeFlyingIcon(frameName, 1 / engine::Director::instance()->getContentScaleFactor());
        if (!icon)
            return;
        if (amount)
        {
            engine::Label* const label = makeAmountLabel(amount, graphics().adjustedFontSize(18));
            const engine::Size& size = icon->getContentSize();
            // Half the label's width is added because its position is its centre. The icon's
            // unscaled size is right here, as the label is its child and is scaled with it.
            label->setPosition(size.width * 1.01f + label->getContentSize().width / 2, size.height / 2);
            icon->addChild(label);
        }
        parent->addChild(icon, zOrder);
        // The icons start 0.02 seconds apart: i = 1 gets a delay of 0.02 and a show time of 0.27.
        const float delay = 0.02f * static_cast<float>(i);
        fly(icon, i, {from, to, delay, delay + 0.25f, duration});
    }
}

void GameUtil::playAddGardenExpAnimation(Node* parent, const Point& from, const Point& to, const char* frameName)
{
    if (!parent || !frameName)
        return;
    for (int i = 0; i < static_cast<int>(std::size(trail)); ++i)
    {
        Sprite* const icon = makeFlyingIcon(frameName, 1);
        if (!icon)
            return;
        engine::Label* const label = makeAmountLabel(1, graphics().adjustedFontSize(18));
        label->setPosition(icon->getContentSize().width * 1.3f, icon->getContentSize().height / 2);
        icon->addChild(label);
        parent->addChild(icon);
        // The first icon waits half a second and the others follow 0.04 seconds apart: i = 1 gets
        // a delay of 0.54 and a show time of 1.54.
        const float delay = 0.04f * static_cast<float>(i) + 0.5f;
        fly(icon, i, {from, to, delay, delay + 1, 1});
    }
}

Sprite* GameUtil::getProductIconForAnim(int itemId, int productId, const char* type)
{
    // An id below 1 asks for the item's first product. It stays as it is when the item is unknown
    // or has no such entry.
    if (productId < 1)
    {
        StoreData* const item = GlobalData::instance()->getStoreData(itemId);
        const auto first = item ? dynamic_cast<engine::String*>(item->get_all_products()->first()) : nullptr;
        if (first)
            productId = first->toInt();
    }
    if (Sprite* const icon = findProductIcon(itemId, productId, type ? type : ""); isPicture(icon))
        return icon;

    Sprite* const standIn = getApp()->getTextureManager()->spriteWithFrameNameSafe("icon_xp.png");
    // 30 degrees in 0.1 seconds make a full turn in 1.2 seconds.
    standIn->runAction(RepeatForever::create(engine::RotateBy::create(0.1f, 30)));
    return standIn;
}

// Jumps

engine::Action* GameUtil::createJumpAction(Node* node)
{
    if (!node)
        return nullptr;
    // A round takes 2 seconds: about 0.23 for the squash, three steps of 0.17, and a rest of 1.27.
    // It ends at the scale and place it began with, so menuButtonJumpAction() can repeat it
    // without drift.
    constexpr float step = 0.16666667f;
    const float x = node->getScaleX();
    const float y = node->getScaleY();
    return Sequence::create(
        {ScaleTo::create(0.23333333f, 1.05f * x, 0.95f * y), ScaleTo::create(step, x, y),
         Parallel::create({ScaleTo::create(step, x, 1.02f * y), MoveBy::create(step, {0, 1.5f * y})}),
         Parallel::create({ScaleTo::create(step, x, y), MoveBy::create(step, {0, -1.5f * y})}),
         Delay::create(1.2666667f)});
}

void GameUtil::menuButtonJumpAction(Node* button)
{
    // For a node that isn't null, createJumpAction() returns a sequence, so the cast holds.
    if (button)
        button->runAction(RepeatForever::create(static_cast<IntervalAction*>(createJumpAction(button))));
}

void GameUtil::rapidJumpAction(Node* node)
{
    if (!node)
        return;
    // The places are absolute, so the rounds can't add up to a drift, but a node moved meanwhile
    // is pulled back here. The scales are absolute too and expect a node whose normal scale is 1.
    // The moves take 2.4 seconds and the scales 2.56, which is the length of a round.
    const Point place = node->getPosition();
    const Point up(0, graphics().adjustedFontSize(3));
    node->runAction(RepeatForever::create(Parallel::create(
        {Sequence::create({MoveTo::create(0.08f, place + up), MoveTo::create(0.08f, place - up),
                           MoveTo::create(0.1f, place + up), MoveTo::create(0.1f, place - up),
                           MoveTo::create(0.04f, place), MoveTo::create(2, place)}),
         Sequence::create({Delay::create(0.08f), ScaleTo::create(0.08f, 1, 0.9f), ScaleTo::create(0.1f, 1, 1),
                           ScaleTo::create(0.1f, 1, 0.9f), ScaleTo::create(0.1f, 1, 1), ScaleTo::create(0.1f, 1, 1),
                           ScaleTo::create(2, 1, 1)})})));
}

void GameUtil::runBarnJumpAnimation(Node* node, float delay)
{
    if (!node)
        return;
    // Read before the delay, so a node moved while it waits still lands where it stood at the
    // call. Landing and the second squash to 1.1 by 0.9 both end 0.45 seconds after the delay; the
    // scale then settles until 0.65.
    const Point place = node->getPosition();
    const Point up(0, graphics().adjustedScale(6));
    node->runAction(Sequence::create(
        {Delay::create(delay),
         Parallel::create({Sequence::create({ScaleTo::create(0.1f, 1.1f, 0.9f), ScaleTo::create(0.1f, 1, 1),
                                             ScaleTo::create(0.1f, 0.9f, 1.1f), ScaleTo::create(0.15f, 1.1f, 0.9f),
                                             ScaleTo::create(0.1f, 0.95f, 1.05f), ScaleTo::create(0.1f, 1, 1)}),
                           Sequence::create({Delay::create(0.1f), MoveTo::create(0.2f, place + up),
                                             MoveTo::create(0.15f, place)})})}));
}

// Around objects of the farm

void GameUtil::showStarAnimation(AreaBase* object)
{
    GameMap* const map = mapOnScreen();
    if (!object || !map)
        return;
    StarDustContainer* const stars = makeDust<StarDustContainer>(*object);
    // The corners aren't numbered around the area: 0, 1, 3, 2 and back to 0 is the walk along its
    // outline.
    constexpr int edges[][2] = {{0, 1}, {1, 3}, {3, 2}, {2, 0}};
    for (const auto& [from, to] : edges)
        stars->setLineState(from, to, true);
    const MapPosition tile = object->getPosAtLocalMap();
    const AreaBaseDimention size = object->getDimention();
    // Half the size is taken off the object's tile: 4 by 6 at (20, 30) gives (18, 27).
    stars->setPosition(map->convertToScreen(MapPosition(tile.x - size.xDimention / 2, tile.y - size.yDimention / 2)));
    stars->onAnimationEnter();
    map->addChild(stars, BIGGER_ZORDER);
}

void GameUtil::showDustAnimation(Node* parent, AreaBase* object, const Point& position)
{
    if (!parent || !object)
        return;
    DustContainerV2* const dust = makeDust<DustContainerV2>(*object);
    // Only the two edges that meet at corner 0 give dust, while the stars use all four.
    dust->setLineState(0, 1, true);
    dust->setLineState(2, 0, true);
    dust->setPosition(position);
    dust->onAnimationEnter();
    parent->addChild(dust, BIGGER_ZORDER);
}

void GameUtil::deductOpAnimation(AreaBase* object, int amount)
{
    const GameMap* const map = mapOnScreen();
    if (!object || !object->m_baseSprite || !map)
        return;
    const Sprite& picture = *object->m_baseSprite;
    // The content size leaves out the scale: a picture 100 high at a scale of 0.5 puts the text 50
    // above its position.
    const float height = picture.getContentSize().height * picture.getScaleY();
    const Point top = object->getPosition() + picture.getPosition() + Point(0, height);
    // The picture's place is relative to the object and the object's to the map, so their sum is a
    // place on the map, which the map then converts for the window.
    QMAnimation::showSpent(getSpentText({kPropertyOp, amount}), map->convertToWorldSpace(top));
}

void GameUtil::setNodeBlinkRecur(Node* node, bool on, const engine::Color3B& color)
{
    if (!node)
        return;
    // Nodes of other classes are only passed through, so sprites below a plain node blink as well.
    // Calling it again with on as false stops the whole tree.
    if (const auto sprite = dynamic_cast<Sprite*>(node))
    {
        sprite->setBlink(on);
        sprite->setBlinkColor(color);
    }
    for (engine::Object* const child : *node->getChildren())
        setNodeBlinkRecur(static_cast<Node*>(child), on, color);
}
