/*
 * Blurs a sprite by swapping its texture for a changeable copy. The copy is made at the first
 * performBlur() by drawing the texture into a canvas and reading that back; later calls blur the
 * same copy again. The sharp texture is kept, so restore() only has to swap it back.
 */
#include "Game/UI/Fx/BlurSprite.h"

#include "Engine/Render/Image.h"
#include "Engine/Render/RenderTexture.h"
#include "Engine/Script/ScriptClass.h"
#include "Game/UI/Fx/MutableTexture2D.h"

using engine::Ref;
using engine::Sprite;

namespace
{
/// What the graphics card shows of a texture. Null without a context.
MutableTexture2D* copyPicture(engine::Texture* texture)
{
    // Copies the whole texture and not just the sprite's part of it, so the texture rectangle
    // stays valid after the swap.
    const engine::Size size = texture->getContentSize();
    engine::RenderTexture* const canvas =
        engine::RenderTexture::create(static_cast<int>(size.width), static_cast<int>(size.height));
    if (!canvas)
        return nullptr;
    Sprite* const picture = Sprite::create(texture);
    picture->setPosition(size.width / 2, size.height / 2);
    canvas->begin();
    picture->visit();
    canvas->end();
    // newImage() hands over a count of its own, which adopt() takes without adding another.
    const auto image = Ref<engine::Image>::adopt(canvas->newImage());
    return MutableTexture2D::createWithImage(image);
}
}

BlurSprite* BlurSprite::createWithSprite(Sprite* sprite)
{
    if (!sprite)
        return nullptr;
    auto* const copy = new BlurSprite;
    const bool isReady =
        copy->initWithTexture(sprite->getTexture(), sprite->getTextureRect(), sprite->isTextureRotated());
    // Set after the texture, whose rectangle need not be as large as the sprite's content.
    copy->setContentSize(sprite->getContentSize());
    copy->setScaleX(sprite->getScaleX());
    copy->setScaleY(sprite->getScaleY());
    copy->setAnchorPoint(sprite->getAnchorPoint());
    copy->setColor(sprite->getColor());
    return engine::autoreleased(copy, isReady);
}

BlurSprite::~BlurSprite() = default;

void BlurSprite::performBlur(int radius)
{
    if (!m_blurred)
    {
        // If the copy fails the sprite stays sharp, and the next call tries again.
        m_blurred = getTexture() ? copyPicture(getTexture()) : nullptr;
        if (!m_blurred)
            return;
        // Must be kept before setTexture() replaces it.
        m_sharp = getTexture();
        setTexture(m_blurred);
    }
    m_blurred->blur(radius);
}

void BlurSprite::restore()
{
    if (m_sharp)
        setTexture(m_sharp);
}

// Statics of one file are set up from top to bottom, so the texture class is registered before the
// sprite class whose method returns it.
static const auto texture = engine::ScriptClass<MutableTexture2D, engine::Texture>("Game", "MutableTexture2D");
static const auto binding = engine::ScriptClass<BlurSprite, Sprite>("Game", "BlurSprite")
                                .function("createWithSprite", &BlurSprite::createWithSprite)
                                .method("performBlur", &BlurSprite::performBlur)
                                .method("restore", &BlurSprite::restore)
                                .method("getBlurredTexture", &BlurSprite::getBlurredTexture);
