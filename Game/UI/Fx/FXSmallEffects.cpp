/*
 * Puts small effects on nodes that already exist, such as spinners, count badges, ready rings,
 * turning gears and an upgrade animation. Spinners and rings are attached under fixed tags, and
 * the matching remove functions find them by these tags, so callers needn't keep a pointer.
 * Repeating movements are built so that each round ends where it started. The level display and
 * the upgrade animation are prepared here and then handed to Lua scripts, which show them.
 */
#include "Game/UI/Fx/FX.h"

#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Layer.h"
#include "Engine/Text/Label.h"
#include "Framework/Audio/CAudioService.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/UI/CLayoutManager.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/Scripting/CQMLuaService.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Scene/GameSceneConstants.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Progress/Collections/CCollectController.h"
#include "Game/Progress/Skills/Effect/SkillEffectReadyCircle.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Fx/AnimationCallback.h"

#include <algorithm>
#include <cmath>

using engine::Delay;
using engine::MoveBy;
using engine::Node;
using engine::RepeatForever;
using engine::RotateBy;
using engine::ScaleTo;
using engine::Sequence;
using engine::Size;
using engine::Sprite;

namespace
{
constexpr int spinnerTag = 10086; ///< and those after it, for further spinners
constexpr int loadingTag = 10010;
constexpr int readyRingTag = 20191031;
constexpr int badgeLabelTag = 0;
constexpr const char* spinnerSheet = "image_waiting_backup.plist";

Zentik::CTextureManager& textures()
{
    return *getApp()->getTextureManager();
}

float fitSpinner(const Size& node, const Size& icon, float maximum)
{
    constexpr float share = 0.614f; ///< of the node's sides
    // The tighter side decides: an icon of 50 by 50 on a node of 200 by 100 gets 0.614 * 2 =
    // 1.228, unless maximum is smaller.
    if (node.width * node.height > 0)
        return std::min(maximum, share * std::min(node.width / icon.width, node.height / icon.height));
    // A node without an area gives nothing to fit into, so the maximum itself is used, adjusted to
    // the screen.
    return getApp()->getGraphicsContext()->adjustedScale(maximum);
}

void removeByTag(Node* node, int tag)
{
    if (node)
        node->removeChildByTag(tag);
}

std::string badgeText(int count)
{
    return count < 100 ? std::to_string(count) : "99+";
}

void fillBadge(Sprite* badge, int count)
{
    // A child that has the tag but isn't a label counts as missing, and the badge is then filled
    // afresh.
    auto* label = dynamic_cast<engine::Label*>(badge->childByTag(badgeLabelTag));
    if (label)
        label->setString(badgeText(count));
    else
    {
        // Clears everything else out of the badge, so that the new label is its only child.
        badge->removeAllChildren();
        const CFontManager::fontConfig font = CFontManager::shareFontManager()->getStatNumberFont(9);
        label = engine::Label::create(badgeText(count), font.fontFile, static_cast<float>(font.size));
        label->setPosition(badge->getContentSize().width / 2, badge->getContentSize().height / 2);
        badge->addChild(label, 1, badgeLabelTag);
    }
    // "99+" is wider than two digits, so it is drawn smaller. The scale is set on each call,
    // because a reused label may go from one case to the other.
    label->setScale(count < 100 ? 1 : 0.8f);
}

void addGear(Node* node, Sprite* gear, const engine::Point& place, float degrees)
{
    constexpr float seconds = 0.2f;
    gear->setPosition(place);
    // degrees is the turn per second: 90 makes 18 in each round of 0.2 seconds. A negative number
    // turns the other way.
    gear->runAction(RepeatForever::create(RotateBy::create(seconds, degrees * seconds)));
    // Bobs up and down beside the turning. The two moves cancel out, so the gear stays in its
    // place.
    gear->runAction(
        RepeatForever::create(Sequence::create({MoveBy::create(seconds, {0, 5}), MoveBy::create(seconds, {0, -5})})));
    node->addChild(gear);
}
}

Node* FX::addWaittingAnimation(Node* node, float x, float y, float maximumScale, int zOrder, int number)
{
    if (!node)
        return nullptr;
    // Asking again with the same number returns the spinner that is there, with its old place and
    // scale. A different number adds another one.
    if (Node* const present = node->childByTag(spinnerTag + number))
        return present;
    // The frame below is found by name, so its sheet has to be loaded first.
    textures().loadTextureSheet(spinnerSheet);
    Sprite* const spinner = Sprite::createWithFrameName("loading-icon.png");
    if (!spinner)
        return nullptr;
    spinner->setScale(fitSpinner(node->getContentSize(), spinner->getContentSize(), maximumScale));
    spinner->setPosition(x, y);
    // Jumps by 30 degrees every 0.05 seconds instead of gliding, so a full turn takes twelve steps
    // and 0.6 seconds.
    spinner->runAction(RepeatForever::create(Sequence::create({Delay::create(0.05f), RotateBy::create(0, 30)})));
    node->addChild(spinner, zOrder, spinnerTag + number);
    return spinner;
}

void FX::delWaittingAnimation(Node* node, int number)
{
    removeByTag(node, spinnerTag + number);
}

void FX::addLoadingAnimation(Node* node, float x, float y, float scale, int zOrder)
{
    textures().loadTextureSheet(spinnerSheet);
    Sprite* const icon = node ? Sprite::createWithFrameName("image_loadimage_b.png") : nullptr;
    if (!icon)
        return;
    icon->setScale(scale);
    icon->setPosition(x, y);
    // Turns smoothly, one full round in 3.6 seconds.
    icon->runAction(RepeatForever::create(RotateBy::create(1, 100)));
    node->addChild(icon, zOrder, loadingTag);
}

void FX::delLoadingAnimation(Node* node)
{
    removeByTag(node, loadingTag);
}

Sprite* FX::createMsgNumTip(int count)
{
    // Nothing to count means no badge, so callers have to expect null.
    if (count <= 0)
        return nullptr;
    Sprite* const badge = textures().spriteWithFrameNameSafe("red_big.png");
    fillBadge(badge, count);
    return badge;
}

bool FX::setMsgNumTip(Sprite* badge, int count)
{
    // Writes the count as it is, so zero shows "0". Hiding the badge is left to the caller.
    if (badge)
        fillBadge(badge, count);
    return badge;
}

void FX::addMaskBg(Node* node)
{
    if (!node)
        return;
    MaskLayer* const mask = MaskLayer::node({0, 0, 0, 0});
    const Size& size = node->getContentSize();
    mask->setContentSize({size.width * std::abs(node->getScaleX()), size.height * std::abs(node->getScaleY())});
    // The mask is fully transparent and lies behind the node's ordinary children.
    node->addChild(mask, -1);
}

bool FX::addLvInfo(int level, Node* node)
{
    // Hides the node's own picture, if it has an opacity, before the script puts the level on it.
    if (auto* const colored = dynamic_cast<engine::ColorProtocol*>(node))
        colored->setOpacity(0);
    engine::Dictionary* const arguments = engine::Dictionary::create();
    // The level travels as text. The keys "lv" and "parent" are what the script looks for, so they
    // can't be renamed on this side alone.
    arguments->setObject(engine::String::create(std::to_string(level)), "lv");
    arguments->setObject(node, "parent");
    return getApp()->getLuaService()->callLuaFunctionWithObject("common/tools.lua", "LvInfoWithParam", arguments);
}

void FX::showWaveFx(Node* node, const engine::Point& point, float scale)
{
    // The tag allows one ring per node. Further calls leave the first as it is, even with another
    // point or scale.
    if (!node || node->childByTag(readyRingTag))
        return;
    SkillEffectReadyCircle* const ring = SkillEffectReadyCircle::create(node);
    if (!ring)
        return;
    ring->setPosition(point);
    ring->setAnchorPoint({0.5f, 0.5f});
    ring->setScale(engine::Director::instance()->getContentScaleFactor());
    ring->setCircleScale(scale);
    node->addChild(ring, BIGGER_ZORDER, readyRingTag);
}

void FX::hideWaveFx(Node* node)
{
    removeByTag(node, readyRingTag);
}

void FX::waitForClickAnim(Node* node)
{
    if (!node)
        return;
    // Calling this again starts the bounce anew instead of adding a second one. It also ends all
    // other actions of the node.
    node->stopAllActions();
    // The ways add up to zero (3 - 6 + 6 - 6 + 3) and the last scale is 1, so the node is back in
    // place after each round. The times add up to two thirds of a second, which follow one second
    // of rest.
    constexpr struct
    {
        float seconds;
        float way;
        float scaleY;
    } steps[] = {{2.0f / 15, 3, 1}, {2.0f / 15, -6, 0.9f}, {1.0f / 6, 6, 1}, {1.0f / 6, -6, 0.9f}, {1.0f / 15, 3, 1}};
    const auto bounce = [](int i) { return MoveBy::create(steps[i].seconds, {0, steps[i].way}); };
    // These scales are absolute, so the effect suits nodes whose own scale is 1. Others would be
    // brought to it.
    const auto squash = [](int i) { return ScaleTo::create(steps[i].seconds, 1, steps[i].scaleY); };
    node->runAction(RepeatForever::create(Sequence::create(
        {Delay::create(1),
         engine::Parallel::create({Sequence::create({bounce(0), bounce(1), bounce(2), bounce(3), bounce(4)}),
                                   Sequence::create({squash(0), squash(1), squash(2), squash(3), squash(4)})})})));
}

void FX::showBuildingUpgradeAnimation(AreaBase* object, Node* anchor, float dx, float dy, float scale)
{
    if (!object || !object->getParent() || !anchor)
        return;
    getApp()->getAudioService()->playEffect("buildMachine.mp3");
    const Node* const parent = anchor->getParent();
    // The anchor may hang anywhere in the scene, so its place goes through world space into that
    // of the object's parent. Without a parent, its position already counts as world space.
    const engine::Point world = parent ? parent->convertToWorldSpace(anchor->getPosition()) : anchor->getPosition();
    const engine::Point place = object->getParent()->convertToNodeSpace(world);
    Node* const layout = getApp()->getLayoutManager()->loadCCBILayout(
        QMUtils::getAvailableResourcePath("buildingsFX_upgrade.ccbi").c_str(), nullptr);
    if (!layout)
        return;
    // Held through the script call below. Afterwards the layer lives on only if the script has
    // attached or kept it.
    const auto layer = engine::Ref<engine::Layer>::adopt(new engine::Layer);
    layer->setContentSize(layout->getContentSize() / engine::Director::instance()->getContentScaleFactor());
    layout->setPosition(0, 0);
    layer->addChild(layout);
    // dx and dy are added after the conversion, so they are in the units of the object's parent.
    CLuaHelper::executeGlobalFunction("common/util.lua", "lua_showBuildingUpgradeAnimation",
                                      {engine::LuaValue(object, "Node"), engine::LuaValue(layer.get(), "Node"),
                                       static_cast<double>(place.x + dx), static_cast<double>(place.y + dy),
                                       static_cast<double>(scale)});
}

void FX::addRotatingGearToNode(Node* node, float x, float y, float speed)
{
    if (!node)
        return;
    Sprite* const large = textures().spriteWithFrameNameSafe("progress2.png");
    Sprite* const small = textures().spriteWithFrameNameSafe("progress1.png");
    const Size& first = large->getContentSize();
    const Size& second = small->getContentSize();
    addGear(node, large, {x, y}, -speed);
    // A third of both sizes away on each axis: gears of 60 and 30 are 30 apart across and up. The
    // small one turns the opposite way at twice the speed, like meshing gears.
    addGear(node, small, {x + (first.width + second.width) / 3, y + (first.height + second.height) / 3}, 2 * speed);
}

void FX::hideAndShow(Node* node, Node* inner)
{
    if (!node || !inner)
        return;
    // Hiding comes before inner is added, so the recursive way doesn't make inner invisible too.
    if (auto* const colored = dynamic_cast<engine::ColorProtocol*>(node))
        colored->setOpacity(0);
    else
        setRecursiveOpacity(node, 0);
    inner->setPosition(node->getContentSize().width / 2, node->getContentSize().height / 2);
    node->addChild(inner);
}

void FX::randomDropHandler(Node* node, int productId, int producerId)
{
    if (!node)
        return;
    AnimationCallback* const callback = getCallbacker();
    const Size& size = node->getContentSize();
    // Set before the drop is drawn, so that the callback has the place ready when the signal
    // comes. It is the node's middle in world space.
    callback->setDropPoint(node->convertToWorldSpace({size.width / 2, size.height / 2}));
    CCollectController* const drops = controllers()->getCollectController();
    // Connected for this one call: drops reported while randomDrop() runs reach the shared
    // callback object, and later ones from elsewhere don't.
    drops->dropped.connect(callback, &AnimationCallback::randomDrop);
    drops->randomDrop(producerId, productId, node);
    drops->dropped.disconnect(callback);
}
