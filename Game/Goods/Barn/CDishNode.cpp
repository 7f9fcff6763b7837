/*
 * Fills one slot of the selling pop-up with a dish's icon and count. bindLayer has to come first,
 * as it finds the nodes that all else writes to. The object is no scene node, so its owner has to
 * pass on onEnter and onExit. Between those two it listens for downloaded images, in case the icon
 * isn't on the device yet.
 */
#include "Game/Goods/Barn/CDishNode.h"

#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Engine/CEventCenter.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Panel/ContainsTouch.h"
#include "Game/UI/Text/Captions.h"

#include <cstdlib>

using engine::Node;
using engine::Size;

namespace
{
/// Below the slot.
enum Tag
{
    TagIcon = 1,
    TagCount = 2
};

CFontManager::fontConfig getFont()
{
    CFontManager::fontConfig font = CFontManager::shareFontManager()->getBodyTextFont(false);
    font.color = {137, 34, 17};
    return font;
}
}

CDishNode::CDishNode(int itemId) : m_itemId(itemId) {}

CDishNode::~CDishNode() = default;

void CDishNode::bindLayer(Node* slot)
{
    m_slot = slot;
    m_iconHolder = slot ? slot->childByTag(TagIcon) : nullptr;
    // A null slot leaves all three nodes null, and the dish then shows nothing.
    m_count = slot ? addCaption(slot->childByTag(TagCount), "0", getFont()) : nullptr;
}

void CDishNode::setDishNum(int count)
{
    // Fits the text anew on each change, because a longer number may need a smaller size to stay
    // within its holder.
    if (m_count)
        setFittedText(m_count, std::to_string(count), getFont(), m_count->getParent()->getContentSize().width);
}

bool CDishNode::isTouchInside(const engine::Point& point)
{
    return containsTouchLocation(point, m_iconHolder);
}

// The icon, which may still have to be fetched

void CDishNode::onEnter()
{
    // Connects before asking for the icon, so that a download finishing right away is heard too.
    getApp()->getEventCenter()->imageResourceDownloaded.connect(this, &CDishNode::onInternetImageReady);
    if (const char* const path = getApp()->getResourceManager()->loadResourceForItemIcon(m_itemId, true, "item", 3))
        return setIconImage(path);
    if (!m_iconHolder)
        return;
    const Size& room = m_iconHolder->getContentSize();
    FX::addWaittingAnimation(m_iconHolder, room.width / 2, room.height / 2);
}

void CDishNode::onExit()
{
    getApp()->getEventCenter()->imageResourceDownloaded.disconnect(this);
}

void CDishNode::onInternetImageReady(const char* path, const char* name, const char*)
{
    // The signal tells of every downloaded image. The name has to begin with this dish's item id
    // to count.
    if (!path || !name || std::atoi(name) != m_itemId)
        return;
    FX::delWaittingAnimation(m_iconHolder);
    setIconImage(path);
}

void CDishNode::setIconImage(const std::string& path)
{
    engine::Sprite* const icon = getApp()->getTextureManager()->spriteWithFileNameSafe(path.c_str());
    if (!m_iconHolder || !icon)
        return;
    const Size& room = m_iconHolder->getContentSize();
    const Size& size = icon->getContentSize();
    // Scales by the shorter side, so the icon covers a square holder: 120 by 80 in a room of 60 by
    // 60 gets 60 / 80 = 0.75 and becomes 90 by 60.
    icon->setScale(size.width > size.height ? room.height / size.height : room.width / size.width);
    icon->setPosition(room.width / 2, room.height / 2);
    // Cleared only once the new icon exists; if it can't be loaded, the holder keeps what it
    // shows.
    m_iconHolder->removeAllChildren();
    m_iconHolder->addChild(icon);
}
