/*
 * Finds the hand with which a guide points at something and works out the place it means. findHand
 * searches the nodes for the hand's picture, getHandTarget gets a place from its position and
 * size, and watchHand runs frames itself to record a moving hand. These work inside the game's
 * process. The functions that take a Player belong to the play's side and reach the others through
 * ask.
 */
#include "Tests/Play/GuideHand.h"

#include "Engine/Base/Array.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Render/SpriteFrame.h"
#include "Engine/Render/SpriteFrameCache.h"
#include "Engine/Render/Texture.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Guides/GuideTag.h"
#include "Tests/Play/Hands.h"
#include "Tests/Play/Player.h"

#include <utility>

using engine::Node;
using engine::Point;
using engine::Sprite;

namespace
{
/// The topmost one that shows this picture.
Node* findPicture(Node* node, const engine::SpriteFrame& picture)
{
    // What is hidden hides its children too, so the whole branch is skipped.
    if (!node->isVisible())
        return nullptr;
    const auto* const sprite = dynamic_cast<const Sprite*>(node);
    // Not by its texture: the hand keeps the old one when the sheet is loaded anew.
    const bool showsIt = sprite && sprite->getTextureRect() == picture.getRect() && sprite->getTexture() &&
                         sprite->getTexture()->getContentSize() == picture.getTexture()->getContentSize();
    // A match among the children replaces the node itself, and a later child replaces an earlier
    // one: the last match is the one on top.
    Node* found = showsIt ? node : nullptr;
    if (const engine::Array* const children = node->getChildren())
        for (engine::Object* const child : *children)
            if (Node* const shown = findPicture(static_cast<Node*>(child), picture))
                found = shown;
    return found;
}
}

Node* findHand(Node* node)
{
    const engine::SpriteFrame* const hand = engine::SpriteFrameCache::instance()->frame("noviceguide_hand.png");
    return hand ? findPicture(node, *hand) : nullptr;
}

Point getHandTarget(Node& hand)
{
    const engine::Size& size = hand.getContentSize();
    const Point tip = hand.getParent()->convertToWorldSpace(hand.getPosition());
    const Point middle = hand.convertToWorldSpace({size.width / 2, size.height / 2});
    // Follows the line from the picture's middle through the tip for another 22% of its length.
    // With the middle at (100, 100) and the tip at (100, 150), the target is (100, 161).
    return tip + (tip - middle) * 0.22f;
}

std::vector<Point> watchHand()
{
    constexpr int demoTag = 78;
    constexpr double seconds = 4.5;
    constexpr double secondsToRest = 1;
    constexpr double step = 0.05;
    constexpr int hidden = 40;
    // seen collects the pass that is under way, and way keeps the last one that was whole.
    std::vector<Point> seen;
    std::vector<Point> way;
    bool hasBegun = false;
    GameScene* const farm = GameScene::sharedInstance();
    for (double time = 0; time < seconds; time += step)
    {
        Hands::get().runFrame(step);
        Node* const lessons = farm->childByTag(GuideTag::lessons);
        auto* const demo = lessons ? dynamic_cast<Sprite*>(lessons->childByTag(demoTag)) : nullptr;
        Node* const hand = demo ? demo : findHand(farm);
        const auto place = !hand  ? std::nullopt
                           : demo ? Hands::toSurface(hand->getParent()->convertToWorldSpace(hand->getPosition()))
                                  : Hands::toSurface(getHandTarget(*hand));
        // Before the first second is over a demonstration may still begin. After it, a hand at
        // rest is the answer, or none.
        if (!demo && time > secondsToRest)
            return way;
        if (!demo)
        {
            // A resting hand has one place, and the latest counts.
            way.clear();
            if (place)
                way.push_back(*place);
        }
        else if (demo->getOpacity() > hidden && place && hasBegun)
            seen.push_back(*place);
        else if (demo->getOpacity() <= hidden)
        {
            // The hand has faded, so a pass ends here. Recording starts only after the first fade,
            // since the watch may begin in the middle of a pass. While it stays hidden, seen is
            // empty and way remains as it is.
            hasBegun = true;
            if (!seen.empty())
                way = std::exchange(seen, {});
        }
    }
    return way;
}

Point getHandTarget(Player& player)
{
    return player.ask(
        []
        {
            Node* const hand = findHand(GameScene::sharedInstance());
            // A target off the surface also gives (0, 0), just like a missing hand.
            return hand ? Hands::toSurface(getHandTarget(*hand)).value_or(Point()) : Point();
        });
}

void followHand(Player& player, int times)
{
    for (int i = 0; i < times; ++i)
    {
        // Asked anew before each tap, because the guide may point elsewhere after the last one.
        const Point place = getHandTarget(player);
        player.tap(place.x, place.y);
        player.pass(std::chrono::seconds(2));
    }
}
