/*
 * Draws a sprite through the "line_shinning" program, which takes the place of a bright line from
 * the time passed since the sweep began. The create functions load the picture and pick the
 * program, startShinning notes the start time and the speed, and draw turns both into uniforms on
 * each frame. Nothing moves between frames: a repeat only sets the start time anew through a
 * scheduled callback.
 */
#include "Game/UI/Widget/CLineShinningSprite.h"

#include "Engine/Platform/Clock.h"
#include "Engine/Render/ShaderCache.h"
#include "Engine/Render/ShaderProgram.h"
#include "Engine/Render/SpriteBatcher.h"
#include "Engine/Render/SpriteFrame.h"

CLineShinningSprite* CLineShinningSprite::create(const char* file)
{
    auto* const sprite = new CLineShinningSprite;
    // The null test comes first, so initWithFile is never called without a name.
    return engine::autoreleased(sprite, sprite->selectProgram(file && sprite->initWithFile(file)));
}

CLineShinningSprite* CLineShinningSprite::createWithSpriteFrame(engine::SpriteFrame* frame)
{
    auto* const sprite = new CLineShinningSprite;
    return engine::autoreleased(sprite, sprite->selectProgram(frame && sprite->initWithFrame(frame)));
}

CLineShinningSprite::CLineShinningSprite()
{
    // The uniforms set in draw belong to one sprite, so it can't share a batch with its siblings.
    setCanAddToBatch(false);
}

// Passes the load result through unchanged. A program that isn't in the cache is no failure: the
// sprite then keeps the one it has.
bool CLineShinningSprite::selectProgram(bool isReady)
{
    engine::ShaderProgram* const program = engine::ShaderCache::instance()->get("line_shinning");
    if (isReady && program)
        setShaderProgram(program);
    return isReady;
}

void CLineShinningSprite::startShinning(float speed, bool again)
{
    m_start = engine::Clock::milliseconds();
    m_speed = speed;
    if (again)
        scheduleShinning();
}

void CLineShinningSprite::scheduleShinning()
{
    // Removing the old timer first keeps a second call from leaving one with an outdated interval.
    // The interval is read from m_speed here, which is why startShinning stores the speed before
    // it schedules.
    unscheduleShinning();
    schedule({this, &CLineShinningSprite::onShinningUpdate}, 2 * m_speed);
}

void CLineShinningSprite::unscheduleShinning()
{
    unschedule({this, &CLineShinningSprite::onShinningUpdate});
}

void CLineShinningSprite::onShinningUpdate(float)
{
    m_start = engine::Clock::milliseconds();
}

void CLineShinningSprite::draw()
{
    // With a width of 200 and a speed of 1, 1000 ms give an offset of 200 * 1000 * 0.00005 = 10. A
    // speed of 2 halves that, so larger values mean a slower line.
    constexpr float widthsPerMillisecond = 0.05f / 1000;
    engine::ShaderProgram* const program = getShaderProgram();
    // A speed of zero would divide the offset by zero, so such a sprite is drawn plainly.
    if (!getTexture() || !program || m_speed <= 0)
        return Sprite::draw();

    const float width = getContentSize().width;
    // The subtraction is done in whole milliseconds, as a float would lose the small difference
    // between two large clock values.
    const auto elapsed = static_cast<float>(engine::Clock::milliseconds() - m_start);
    const engine::Quad& quad = getQuad();
    // Where the picture begins in its sheet, and how many points lie between two ends of it.
    const float picture[] = {quad.tl.uv.x, width / std::max(0.0001f, quad.tr.uv.x - quad.tl.uv.x)};
    const float color[] = {m_color.r, m_color.g, m_color.b, m_color.a};

    // The numbers hold for this sprite alone.
    engine::SpriteBatcher::instance()->flush();
    // The flush before these lines draws what was queued under the earlier values; the one after
    // Sprite::draw sends this sprite before others can change them.
    program->setUniform(program->uniformLocation("factor"), 1.5f);
    program->setUniform(program->uniformLocation("offset"), width * elapsed * widthsPerMillisecond / m_speed);
    program->setUniform(program->uniformLocation("width"), 2.0f);
    program->setUniform(program->uniformLocation("color"), color, 4);
    program->setUniform(program->uniformLocation("picture"), picture, 2);
    Sprite::draw();
    engine::SpriteBatcher::instance()->flush();
}
