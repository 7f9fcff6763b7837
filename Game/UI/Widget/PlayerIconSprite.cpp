/*
 * Shows a player's picture at once if it is on the device, a placeholder if there is no address,
 * and otherwise a waiting animation on the parent until the event centre reports the download. The
 * reports carry a name, by which the icon tells its own picture from others. m_isLoading is true
 * exactly while the two signals are connected, and stopLoading undoes both together, whether the
 * wait ends by success, by failure or by leaving the scene.
 */
#include "Game/UI/Widget/PlayerIconSprite.h"

#include "Engine/Render/Sprite.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/UI/Fx/FX.h"

namespace
{
constexpr int downloadPriority = 3;
}

PlayerIconSprite* PlayerIconSprite::create(const char* url, const char* name, engine::Node* parent)
{
    auto* const icon = engine::autoreleased(new PlayerIconSprite);
    // The result needs no check, as initWithString returns true on every path.
    icon->initWithString(url, name, parent);
    return icon;
}

bool PlayerIconSprite::initWithString(const char* url, const char* name, engine::Node* parent)
{
    m_url = url ? url : "";
    m_name = name ? name : "";
    m_owner = parent;
    const char* const path = findPicture();
    // With an address but neither picture nor parent, nothing is shown and no signal is connected.
    if (path || m_url.empty())
        setIconImage(path);
    else if (parent)
    {
        const engine::Size& size = parent->getContentSize();
        FX::addWaittingAnimation(parent, size.width * 0.5f, size.height * 0.55f);
        auto* const events = getApp()->getEventCenter();
        events->imageResourceDownloaded.connect(this, &PlayerIconSprite::internetImageReady);
        events->imageResourceDownloadFailed.connect(this, &PlayerIconSprite::internetImageFailed);
        m_isLoading = true;
    }
    // Comes after setIconImage, which has no target size to scale to yet; addToParent takes the
    // parent's size and scales the picture again.
    addToParent();
    setAnchorPoint({0.5f, 0.5f});
    return true;
}

const char* PlayerIconSprite::findPicture() const
{
    if (m_url.empty())
        return nullptr;
    const char* const path =
        getApp()->getResourceManager()->loadImageForAvatar(m_url.c_str(), m_name.c_str(), downloadPriority);
    return path && *path ? path : nullptr;
}

void PlayerIconSprite::setIconImage(const char* path)
{
    if (m_picture)
        m_picture->removeFromParent();
    // A null path stands for the placeholder.
    Zentik::CTextureManager* const textures = getApp()->getTextureManager();
    m_picture = path ? textures->spriteWithFileNameSafe(path) : textures->spriteWithFrameNameSafe("image_head.png");
    addChild(m_picture);
    updateIconImage();
}

void PlayerIconSprite::addToParent()
{
    if (!m_owner)
        return;
    const engine::Size& size = m_owner->getContentSize();
    m_owner->addChild(this);
    setContentSize(size);
    setPosition(size.width / 2, size.height / 2);
    if (m_targetSize.width == 0 || m_targetSize.height == 0)
        m_targetSize = size;
    updateIconImage();
}

void PlayerIconSprite::updateIconImage()
{
    if (!m_picture)
        return;
    const engine::Size& picture = m_picture->getContentSize();
    // Centred in the node's content size, not in the target size, so a smaller target stays in the
    // middle of the parent.
    m_picture->setPosition(getContentSize().width / 2, getContentSize().height / 2);
    if (picture.width <= 0 || picture.height <= 0)
        return;
    // Each axis is scaled on its own, so the proportions may change: a 128 by 64 picture for a 64
    // by 64 target gets 0.5 and 1.
    m_picture->setScaleX(m_targetSize.width / picture.width);
    m_picture->setScaleY(m_targetSize.height / picture.height);
}

void PlayerIconSprite::setTargetSize(const engine::Size& size)
{
    m_targetSize = size;
    updateIconImage();
}

void PlayerIconSprite::internetImageReady(const char*, const char* name, const char*)
{
    if (m_isLoading && name && m_name == name)
        loadIconCompleted(true);
}

void PlayerIconSprite::internetImageFailed(const char*, const char* name, const char*)
{
    // An icon without a name takes no failure as its own.
    if (m_isLoading && name && !m_name.empty() && m_name == name)
        loadIconCompleted(false);
}

void PlayerIconSprite::stopLoading()
{
    // Makes a second call harmless, since onExit also comes here after a finished download.
    if (!m_isLoading)
        return;
    m_isLoading = false;
    FX::delWaittingAnimation(m_owner);
    getApp()->getEventCenter()->imageResourceDownloaded.disconnect(this);
    getApp()->getEventCenter()->imageResourceDownloadFailed.disconnect(this);
}

void PlayerIconSprite::loadIconCompleted(bool ok)
{
    stopLoading();
    // Asks for the path again instead of using the one in the signal; if there is still none, the
    // placeholder appears.
    setIconImage(ok ? findPicture() : nullptr);
}

void PlayerIconSprite::onExit()
{
    Node::onExit();
    stopLoading();
    // Without an address findPicture returns null from here on.
    m_url.clear();
    m_name.clear();
}
