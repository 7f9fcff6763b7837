/*
 * Shows one icon at a time, found by kind, item id or path. The setIcon calls and setIconPath
 * record what is wanted and go through loadIcon, which clears the node and then adds a sprite or
 * asks the resource manager for a file. If the file isn't there yet, a spinner is shown and the
 * node listens for finished downloads until its own arrives. Each picture ends up in addSprite,
 * which fits it and reports it.
 */
#include "Game/UI/Widget/IconNode.h"

#include "Engine/Render/Sprite.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Widget/IconNodeUtil.h"

#include <algorithm>
#include <string>

namespace
{
constexpr float spinnerSize = 65; ///< in the design
}

IconNode* IconNode::create(const engine::Size& size)
{
    IconNode* const node = engine::make<IconNode>();
    node->setContentSize(size);
    return node;
}

IconNode::IconNode()
{
    setAnchorPoint({0.5f, 0.5f});
}

void IconNode::setIcon(const char* name, int id)
{
    if (!name)
        return;
    // An unknown name gives IconType_None and still clears the present icon, whereas the overload
    // below ignores that kind.
    m_type = IconNodeUtil::getIconType(name);
    m_id = id;
    loadIcon();
}

void IconNode::setIcon(IconType type, int id)
{
    if (type == IconType_None)
        return;
    m_type = type;
    m_id = id;
    loadIcon();
}

void IconNode::setIcon(const IconData* icon)
{
    if (icon)
        setIcon(icon->type, icon->id);
}

void IconNode::setIconPath(const char* path)
{
    if (!path)
        return;
    m_type = IconType_Path;
    m_path = path;
    loadIcon();
}

void IconNode::setIconSpriteFrame(const char* frameName)
{
    addSprite(engine::Sprite::createWithFrameName(frameName ? frameName : ""));
}

void IconNode::clear()
{
    m_icon = nullptr;
    removeAllChildren();
    // Without this, a late download for the former icon could still reach the node. The kind, id
    // and ready callback are kept.
    getApp()->getEventCenter()->imageResourceDownloaded.disconnect(this);
}

void IconNode::loadIcon()
{
    clear();
    CQMResourceManager* const resources = getApp()->getResourceManager();
    // The second argument is the file name: "a/b.png" gives "b.png". Without a slash, rfind
    // returns npos, and npos + 1 wraps to 0, which takes the whole path.
    if (m_type == IconType_Path)
        setItemIcon(resources->loadResourceForPath(m_path.c_str(), m_path.substr(m_path.rfind('/') + 1).c_str()));
    else if (m_type == IconType_Item)
        setItemIcon(resources->loadResourceForItemIcon(m_id));
    else
        addSprite(IconNodeUtil::createIconSprite(m_type));
}

void IconNode::addSprite(engine::Sprite* sprite)
{
    if (!sprite)
        return;
    // placeIcon reads m_icon, so it is set first. The callback comes last and gets a picture
    // already placed and greyed.
    m_icon = sprite;
    addChild(sprite);
    placeIcon();
    if (isGrayMode())
        sprite->setGrayMode(true);
    m_ready(sprite);
}

void IconNode::whenReady(const engine::Callback<engine::Sprite*>& ready)
{
    // The callback stays, so it is called again for each later picture.
    m_ready = ready;
    if (m_icon)
        m_ready(m_icon.get());
}

void IconNode::placeIcon()
{
    const engine::Size& size = getContentSize();
    const engine::Size& picture = m_icon->getContentSize();
    // The smaller ratio keeps the whole picture inside: 200 x 50 in a 100 x 100 node gives
    // min(0.5, 2) = 0.5. An empty picture would divide by zero.
    if (m_scaleSprite && picture.width > 0 && picture.height > 0)
        m_icon->setScale(std::min(size.width / picture.width, size.height / picture.height));
    m_icon->setPosition(size.width / 2, size.height / 2);
}

void IconNode::setItemIcon(const char* path)
{
    auto& downloaded = getApp()->getEventCenter()->imageResourceDownloaded;
    const bool isHere = path && *path;
    if (isHere)
    {
        // Also reached when a download ends, so the spinner and the connection from the first
        // attempt must go.
        FX::delWaittingAnimation(this);
        downloaded.disconnect(this);
        if (engine::Sprite* const sprite = engine::Sprite::create(path))
            return addSprite(sprite);
    }
    const engine::Size& size = getContentSize();
    FX::addWaittingAnimation(this, size.width / 2, size.height / 2,
                             size.width / 2 / getApp()->getGraphicsContext()->adjustedScale(spinnerSize));
    if (!isHere)
        downloaded.connect(this, &IconNode::internetImageReady);
}

void IconNode::internetImageReady(const char* path, const char* name, const char*)
{
    // The signal reports other downloads too. Items are matched by their id in decimal, such as
    // "42", and path pictures by the full path.
    if (name && name == (m_type == IconType_Path ? m_path : std::to_string(m_id)))
        setItemIcon(path);
}

engine::Sprite* IconNode::getIcon() const
{
    return m_icon;
}

void IconNode::setGrayMode(bool gray)
{
    Node::setGrayMode(gray);
    if (m_icon)
        m_icon->setGrayMode(gray);
}

void IconNode::setContentSize(const engine::Size& size)
{
    Node::setContentSize(size);
    if (m_icon && m_scaleSprite)
        placeIcon();
}
