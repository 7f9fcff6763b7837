/*
 * Makes HUD buttons swell while they are held and shrink back on release. Setting up a button
 * gives it a copy of its normal image and an optional icon, and records item and icon in an entry
 * of setupItems. The entry's address travels on the item as its user argument and comes back to
 * onSelected and onUnselected, which scale the icon, or the item itself when the entry has none.
 * Their scaling actions share one tag, so they can be stopped without touching the node's other
 * actions.
 */
#include "Game/HUD/HUDLayer.h"

#include "Engine/Render/SpriteFrameCache.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/UI/CLayoutManager.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Session/Application/GameApplication.h"

using engine::MenuItemSprite;
using engine::Node;
using engine::Sprite;

namespace
{
constexpr int feedbackActionTag = 55;
constexpr int levelOfCopy = 99;
constexpr int levelOfIcon = 100;
constexpr float swollen = 1.2f;

void runTagged(Node* node, engine::IntervalAction* action)
{
    action->setTag(feedbackActionTag);
    node->runAction(action);
}

HUDLayer::PressFeedback* toFeedback(void* argument)
{
    return static_cast<HUDLayer::PressFeedback*>(argument);
}

// Whatever is returned here must rest at scale 1, because release and reset both bring it back to
// exactly that.
Node* whatSwells(const HUDLayer::PressFeedback& feedback)
{
    Node* const icon = feedback.icon;
    return icon ? icon : feedback.item.get();
}
}

void HUDLayer::setup(MenuItemSprite* item, const char* picture, bool fromFile, float dx, float dy)
{
    Zentik::CTextureManager* const textures = getApp()->getTextureManager();
    Sprite* const icon = !picture   ? nullptr
                         : fromFile ? textures->spriteWithFileNameSafe(picture)
                                    : textures->spriteWithFrameNameSafe(picture);
    setup(item, icon, dx, dy);
}

void HUDLayer::setup(MenuItemSprite* item, Node* icon, float dx, float dy)
{
    if (!item)
        return;
    // Has to be read before addNormalImage, which adds the very child that is looked for here.
    const bool isFirstTime = !item->childByTag(HUDTag::normalImageCopy);
    item->setSelectedImage(nullptr);
    if (isFirstTime)
        addNormalImage(item);
    if (icon)
    {
        const engine::Size size = item->getContentSize();
        item->removeChildByTag(HUDTag::buttonIcon);
        // The offset counts from the middle of the button: on an 80 by 60 item, dx 5 and dy -3 put
        // the icon at 45, 27.
        icon->setPosition(size.width / 2 + dx, size.height / 2 + dy);
        item->addChild(icon, levelOfIcon, HUDTag::buttonIcon);
    }
    registerFeedback(item, icon, isFirstTime);
}

/// A button that is set up again keeps its entry.
void HUDLayer::registerFeedback(MenuItemSprite* item, Node* icon, bool isFirstTime)
{
    const auto known = std::find_if(setupItems.begin(), setupItems.begin() + setupItemCount,
                                    [item](const PressFeedback& each) { return each.item == item; });
    // A known item already holds the address of its entry, so overwriting the entry in place keeps
    // that user argument valid.
    if (known != setupItems.begin() + setupItemCount)
        *known = {item, icon, false};
    else
        item->setUserArg(getMenuItemUserArg(item, icon));
    if (!isFirstTime)
        return;
    item->setMethodOwner(this);
    item->setSelectedMethod(&HUDLayer::onSelected);
    item->setUnselectedMethod(&HUDLayer::onUnselected);
}

HUDLayer::PressFeedback* HUDLayer::getMenuItemUserArg(MenuItemSprite* item, Node* icon)
{
    // With the table full the item gets a null argument, and its press callbacks return at once:
    // no swelling, but no failure either.
    if (setupItemCount == static_cast<int>(setupItems.size()))
        return nullptr;
    PressFeedback& feedback = setupItems[static_cast<size_t>(setupItemCount++)];
    feedback = {item, icon, false};
    return &feedback;
}

void HUDLayer::unsetup(MenuItemSprite* item)
{
    // The count stays as it is, so the slot isn't handed out again. An item that still holds its
    // address finds an entry without an item, which the callbacks ignore.
    for (PressFeedback& feedback : setupItems)
        if (feedback.item == item)
            feedback = {};
}

void HUDLayer::addNormalImage(MenuItemSprite* item)
{
    auto* const picture = dynamic_cast<Sprite*>(item->getNormalImage());
    if (Sprite* const copy = picture ? GameUtil::deepCopyFromSprite(picture, true) : nullptr)
        item->addChild(copy, levelOfCopy, HUDTag::normalImageCopy);
}

// A press

void HUDLayer::onSelected(void* argument)
{
    PressFeedback* const feedback = toFeedback(argument);
    if (!feedback || !feedback->item || feedback->selected)
        return;
    runTagged(whatSwells(*feedback), engine::ScaleTo::create(pressScaleTime, swollen));
    feedback->selected = true;
}

void HUDLayer::onUnselected(void* argument)
{
    PressFeedback* const feedback = toFeedback(argument);
    if (!feedback || !feedback->item)
        return;
    Node* const node = whatSwells(*feedback);
    // Ends a growth that is still running, or it would pull against the shrinking that follows.
    node->stopActionsByTag(feedbackActionTag);
    runTagged(node, engine::Sequence::create(
                        {engine::Delay::create(pressHoldTime), engine::ScaleTo::create(pressReleaseTime, 1)}));
    feedback->selected = false;
}

void HUDLayer::onRemoved(Node*, void* argument)
{
    PressFeedback* const feedback = toFeedback(argument);
    if (!feedback || !feedback->item)
        return;
    Node* const node = whatSwells(*feedback);
    node->stopActionsByTag(feedbackActionTag);
    // Set at once rather than animated, since a stopped action leaves the node at whatever size it
    // had reached.
    node->setScale(1);
    feedback->selected = false;
}

void HUDLayer::clear()
{
    // Entries stay registered; this just puts each button back at rest. Those emptied by unsetup
    // are skipped inside onRemoved.
    for (int i = 0; i < setupItemCount; ++i)
        onRemoved(nullptr, &setupItems[static_cast<size_t>(i)]);
}

void HUDLayer::selAnimation(MenuItemSprite* item)
{
    if (Node* const copy = item ? item->childByTag(HUDTag::normalImageCopy) : nullptr)
        copy->stopActionsByTag(feedbackActionTag);
}

void HUDLayer::unselAnimation(MenuItemSprite* item)
{
    if (Node* const copy = item ? item->childByTag(HUDTag::normalImageCopy) : nullptr)
        runTagged(copy, engine::Delay::create(pressHoldTime + pressReleaseTime));
}

void HUDLayer::selTransparentBtn(void*)
{
    selAnimation(transparentBtn);
}

void HUDLayer::unselTransparentBtn(void*)
{
    unselAnimation(transparentBtn);
}

void HUDLayer::updateMenuSprite(int tag, const std::string& frame)
{
    auto* const item = dynamic_cast<MenuItemSprite*>(getBtnOnHud(tag));
    if (!item || frame.empty())
        return;
    const auto picture = [&frame] { return getApp()->getTextureManager()->spriteWithFrameNameSafe(frame.c_str()); };
    // The old copy goes first so that one child carries the tag, and the new copy is taken last
    // because it is made from the new normal image.
    item->removeChildByTag(HUDTag::normalImageCopy);
    item->setNormalImage(picture());
    item->setDisabledImage(picture());
    addNormalImage(item);
}

/// The basket moves when something falls into it.
bool HUDLayer::setupBarnBtn()
{
    constexpr int basketTag = 1;
    engine::AnimationManager* animations = nullptr;
    Node* const layout = getApp()->getLayoutManager()->loadCCBILayoutFromCache("barn.ccbi", this, &animations);
    if (!layout || !animations || !barnBtn)
        return false;
    barnAnimation = animations;
    const engine::Size room = barnBtn->getContentSize();
    const engine::Size size = layout->getContentSize();
    // The smaller ratio fits the whole layout inside the button: a 200 by 100 layout in a 100 by
    // 80 button gets min(0.8, 0.5) = 0.5.
    layout->setScale(std::min(room.height / size.height, room.width / size.width));
    layout->setPosition(room.width / 2, 0.55f * room.height);
    barnBtn->setSelectedImage(nullptr);
    const bool isFirstTime = !barnBtn->childByTag(HUDTag::normalImageCopy);
    if (isFirstTime)
        addNormalImage(barnBtn);
    barnBtn->removeChildByTag(HUDTag::buttonIcon);
    barnBtn->addChild(layout, levelOfIcon, HUDTag::buttonIcon);
    // The basket inside the layout is registered, not the layout: returning to scale 1 after a
    // press would undo the fitting scale above.
    registerFeedback(barnBtn, layout->childByTag(basketTag), isFirstTime);
    return true;
}
