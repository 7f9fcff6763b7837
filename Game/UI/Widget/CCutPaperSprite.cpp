/*
 * Draws a sprite with its corner colours replaced by a paper colour, and offers the class to
 * scripts. The colour is put in at each draw, while the mode only chooses the shader.
 */
#include "Game/UI/Widget/CCutPaperSprite.h"

#include "Engine/Render/ShaderCache.h"
#include "Engine/Render/ShaderProgram.h"
#include "Engine/Render/SpriteBatcher.h"
#include "Engine/Render/SpriteFrame.h"
#include "Engine/Script/ScriptClass.h"

CCutPaperSprite* CCutPaperSprite::create(const char* file)
{
    auto* const sprite = new CCutPaperSprite;
    return engine::autoreleased(sprite, file && sprite->initWithFile(file));
}

CCutPaperSprite* CCutPaperSprite::createWithSpriteFrame(engine::SpriteFrame* frame)
{
    auto* const sprite = new CCutPaperSprite;
    return engine::autoreleased(sprite, frame && sprite->initWithFrame(frame));
}

CCutPaperSprite::CCutPaperSprite()
{
    // The paper colour is put in by this class's own draw, so the sprite must not be drawn as part
    // of a batch.
    setCanAddToBatch(false);
}

void CCutPaperSprite::setCutPaperMode(bool on)
{
    m_isCutPaper = on;
    const char* const name = on ? "draw_papercut" : "ShaderPositionTextureColor";
    // If the cache has no such program, the sprite keeps the one it has.
    if (engine::ShaderProgram* const program = engine::ShaderCache::instance()->get(name))
        setShaderProgram(program);
}

void CCutPaperSprite::setColor(const engine::Color3B& color)
{
    m_cutPaperColor = color;
}

void CCutPaperSprite::draw()
{
    if (!getTexture())
        return;
    const uint8_t opacity = getDisplayedOpacity();
    // Colours are multiplied by the opacity when the sprite asks for it: 200 at opacity 128
    // becomes 100. The product is computed as an int, so it doesn't overflow the byte.
    const auto shade = [&](uint8_t part)
    { return isOpacityModifiesColor() ? static_cast<uint8_t>(part * opacity / 255) : part; };
    const engine::Color4B paper{shade(m_cutPaperColor.r), shade(m_cutPaperColor.g), shade(m_cutPaperColor.b), opacity};
    // A copy, so the sprite's own corners keep their colours.
    engine::Quad quad = getQuad();
    for (engine::Vertex* const corner : {&quad.bl, &quad.br, &quad.tl, &quad.tr})
        corner->color = paper;
    engine::SpriteBatcher::instance()->draw(getDrawStyle(), &quad);
}

// Registers the class while static objects are set up, without a call from elsewhere.
static const auto binding = engine::ScriptClass<CCutPaperSprite, engine::Sprite>("Game", "CCutPaperSprite")
                                .function("create", &CCutPaperSprite::create)
                                .function("createWithSpriteFrame", &CCutPaperSprite::createWithSpriteFrame)
                                .method("setCutPaperMode", &CCutPaperSprite::setCutPaperMode)
                                .method("setColor", &CCutPaperSprite::setColor)
                                .method("getCutPaperColor", &CCutPaperSprite::getCutPaperColor);
