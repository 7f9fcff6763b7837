/*
 * Draws a sprite through the "water_effect" shader, which gets the picture, a map of slopes and a
 * table of sines. The create() overloads differ only in where the picture comes from and meet in
 * finish(), which stores the settings and calls init() for the two extra textures. Each draw()
 * measures the milliseconds since the last one, and from them moves on both the strength set up by
 * runAnimation() and the time that shifts the ripples.
 */
#include "Game/Fishing/Scene/FishingSeaEffectLayer.h"

#include "Engine/Render/GL.h"
#include "Engine/Render/Renderer.h"
#include "Engine/Render/ShaderCache.h"
#include "Engine/Render/ShaderProgram.h"
#include "Engine/Render/SpriteFrame.h"
#include "Engine/Render/Texture.h"
#include "Engine/Render/TextureCache.h"
#include "Engine/Scene/Director.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Fishing/Scene/FishingFiles.h"
#include "Game/UI/Fx/ShaderLib.h"

#include <GLES2/gl2.h>

FishingSeaEffectLayer* FishingSeaEffectLayer::create(const std::string& file, float strength, float speedX,
                                                     float speedY)
{
    auto* const sprite = new FishingSeaEffectLayer;
    return finish(sprite, sprite->initWithFile(fishingFile(file.c_str())), strength, speedX, speedY);
}

FishingSeaEffectLayer* FishingSeaEffectLayer::create(engine::SpriteFrame* frame, float strength, float speedX,
                                                     float speedY)
{
    auto* const sprite = new FishingSeaEffectLayer;
    // A null frame counts as a failed setup and never reaches initWithFrame().
    return finish(sprite, frame && sprite->initWithFrame(frame), strength, speedX, speedY);
}

FishingSeaEffectLayer* FishingSeaEffectLayer::create(engine::Texture* texture, float strength, float speedX,
                                                     float speedY)
{
    auto* const sprite = new FishingSeaEffectLayer;
    return finish(sprite, texture && sprite->initWithTexture(texture), strength, speedX, speedY);
}

FishingSeaEffectLayer* FishingSeaEffectLayer::finish(FishingSeaEffectLayer* sprite, bool hasPicture, float strength,
                                                     float speedX, float speedY)
{
    sprite->m_strength = strength;
    sprite->m_speedX = speedX;
    sprite->m_speedY = speedY;
    // init() runs only after the picture is set, and adds nothing but the ripples' textures to it.
    return engine::autoreleased(sprite, hasPicture && sprite->init());
}

FishingSeaEffectLayer::FishingSeaEffectLayer() : m_lastTick(QMUtils::getMilliCount()) {}

FishingSeaEffectLayer::~FishingSeaEffectLayer() = default;

bool FishingSeaEffectLayer::init()
{
    m_sines = getSinTableTexture();
    m_slopes =
        engine::TextureCache::instance()->load(QMUtils::getAvailableResourcePath("pondWater/etc/water_normal.etc.ccz"));
    // Mirrored repeat lets coordinates run past the edge without a seam. Plain OpenGL ES 2.0
    // allows this mode only for textures whose sides are powers of two.
    if (m_slopes)
        m_slopes->setParameters({GL_LINEAR, GL_LINEAR, GL_MIRRORED_REPEAT, GL_MIRRORED_REPEAT});
    // Set again after the loading, so that the first draw() doesn't count the time it took.
    m_lastTick = QMUtils::getMilliCount();
    return true;
}

void FishingSeaEffectLayer::runAnimation(float duration, float fromStrength, float toStrength)
{
    // Takes effect at once, even before the next draw(). With a duration of 0 or below the
    // strength stays at this value.
    m_strength = m_startStrength = fromStrength;
    m_endStrength = toStrength;
    m_duration = duration;
    m_elapsed = 0;
}

void FishingSeaEffectLayer::advanceStrength(int milliseconds)
{
    if (m_duration <= 0)
        return;
    // Uses the time before this step, so the first call gives exactly the start strength. From 0.1
    // to 0.3 in 2 seconds, an elapsed 0.5 gives 0.1 + 0.25 * 0.2 = 0.15.
    const float progress = m_elapsed / m_duration;
    if (progress > 1)
    {
        m_strength = m_endStrength;
        // A duration of 0 marks the change as over and makes later calls return at once.
        m_duration = m_elapsed = 0;
        return;
    }
    m_strength = m_startStrength + progress * (m_endStrength - m_startStrength);
    m_elapsed += static_cast<float>(milliseconds) / 1000;
}

void FishingSeaEffectLayer::draw()
{
    constexpr float pace = 0.0003f; ///< of the ripples, each millisecond
    constexpr float density = 1.5f;
    if (!getTexture())
        return;
    const int milliseconds = QMUtils::getMilliSpan(m_lastTick);
    m_lastTick = QMUtils::getMilliCount();
    advanceStrength(milliseconds);

    engine::ShaderProgram* const program = engine::ShaderCache::instance()->get("water_effect");
    // Without the program, the slopes or a GL context nothing is drawn, but the time below still
    // moves on.
    if (program && m_slopes && engine::gl::contextId())
    {
        program->use();
        program->setBuiltinUniforms();
        // The numbers are texture units and must match those of the bindTexture() calls below.
        program->setUniform(program->uniformLocation("CC_Texture0"), 0);
        program->setUniform(program->uniformLocation("CC_Texture1"), 1);
        program->setUniform(program->uniformLocation("u_sinTable"), 2);
        const float noise[] = {m_speedX * m_time, m_time * m_speedY, m_strength, 0};
        program->setUniform(program->uniformLocation("v_noise"), noise, 4);
        const engine::Size& slopes = m_slopes->getContentSize();
        // A picture 512 wide over slopes 256 wide gives 2 * 1.5 = 3, so the ripples keep their
        // size whatever the picture's size.
        const float ratio[] = {getContentSize().width / slopes.width * density,
                               getContentSize().height / slopes.height * density, 0, 0};
        program->setUniform(program->uniformLocation("v_texParams"), ratio, 4);

        engine::gl::bindTexture(getTexture()->getName(), 0);
        engine::gl::bindTexture(m_slopes->getName(), 1);
        if (m_sines)
            engine::gl::bindTexture(m_sines->getName(), 2);
        // This blending expects colours that are already multiplied by their alpha.
        engine::gl::blendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
        engine::gl::enableAttributes(engine::gl::positionFlag | engine::gl::colorFlag | engine::gl::texCoordFlag);
        const engine::Quad& quad = getQuad();
        constexpr int stride = sizeof(engine::Vertex);
        // These are addresses in memory, not offsets, so no buffer may be bound to
        // GL_ARRAY_BUFFER. The stride leads from the first corner to the other three, which must
        // follow it in the quad without gaps.
        glVertexAttribPointer(0, 3, GL_FLOAT, GL_FALSE, stride, &quad.bl.position);
        glVertexAttribPointer(1, 4, GL_UNSIGNED_BYTE, GL_TRUE, stride, &quad.bl.color);
        glVertexAttribPointer(2, 2, GL_FLOAT, GL_FALSE, stride, &quad.bl.uv);
        if (engine::Renderer::isPainting())
            glDrawArrays(GL_TRIANGLE_STRIP, 0, 4);
        ++engine::g_uNumberOfDraws;
    }
    // One second adds 0.3, so a speed of 0.05 shifts the ripples by 0.015.
    m_time += static_cast<float>(milliseconds) * pace;
}
