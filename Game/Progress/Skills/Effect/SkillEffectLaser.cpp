/*
 * Runs a timed laser shot in the middle of the screen. startPlay adds an unseen spot and beam and
 * starts the charging sequence; timed actions on the beam then call skillStart and skillFinish,
 * which pass Started and Finished to the delegate. Meanwhile refresh advances m_time, the clock
 * that feeds both shaders. The machine and the lights are children of the game scene, not of this
 * node, and are held weakly, so onExit has to take them out itself.
 */
#include "Game/Progress/Skills/Effect/SkillEffectLaser.h"

#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Fade.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Platform/Random.h"
#include "Engine/Render/ShaderCache.h"
#include "Engine/Render/ShaderProgram.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Render/Texture.h"
#include "Engine/Scene/Director.h"
#include "Framework/Audio/CAudioService.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Graphics/ParticlePresets.h"
#include "Framework/UI/CLayoutManager.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Progress/Skills/Effect/SkillSheets.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Widget/Pieces.h"

#include <cstring>

using engine::CallFunction;
using engine::Delay;
using engine::FadeOut;
using engine::ScaleTo;
using engine::Sequence;
using engine::ShaderProgram;
using engine::Sprite;

namespace
{
constexpr int lightZ = 1000;
constexpr float chargingSeconds = 2.3f;
constexpr float fading = 0.3f;
constexpr float beamHeight = 1.5f;
constexpr engine::BlendFunc glaring{1, 0x0304};                              ///< one, destination alpha
constexpr engine::TextureParameters flowing{0x2601, 0x2601, 0x8370, 0x8370}; ///< linear, mirrored and repeated

ShaderProgram* findProgram(const char* name)
{
    return engine::ShaderCache::instance()->get(name);
}

// Does nothing when the shader cache has no such program, so refresh can call it each time without
// checking.
void setUniform(const char* program, const char* name, const float (&values)[4])
{
    if (ShaderProgram* const target = findProgram(program))
        target->setUniform(target->uniformLocation(name), values, 4);
}
}

SkillEffectLaser* SkillEffectLaser::create(SkillEffectDelegate* delegate)
{
    return engine::make<SkillEffectLaser>(delegate);
}

bool SkillEffectLaser::init(SkillEffectDelegate* delegate)
{
    m_delegate = delegate;
    setTag(SkillEffectTagLaser);
    addZapper();
    return Node::init();
}

void SkillEffectLaser::addZapper()
{
    getApp()->getTextureManager()->loadTextureSheet("Job_zapper.plist");
    engine::AnimationManager* animations = nullptr;
    Node* const zapper = getApp()->getLayoutManager()->loadCCBILayout("Job_zapper_0.ccbi", this, &animations);
    if (!zapper || !animations)
        return;
    m_animationManager = animations;
    m_zapper = zapper;
    animations->setDelegate(this);
    playAnim("idle");
    zapper->setPosition(getWindow().width / 2, adjusted(10));
    zapper->setVisible(false);
    // One step above the lights, so the machine covers the foot of the beam. It stays hidden until
    // startPlay.
    GameScene::sharedInstance()->addChild(zapper, lightZ + 1);
}

void SkillEffectLaser::onExit()
{
    // The manager keeps a plain pointer to this effect as its delegate, so it is cleared before
    // the effect goes.
    if (m_animationManager)
        m_animationManager->setDelegate(nullptr);
    removeLights();
    if (m_zapper)
        m_zapper->removeFromParent();
    if (m_tree)
        m_tree->setLaserEffect(false, true);
    SkillEffectBase::onExit();
}

void SkillEffectLaser::playZapper(const char* sequence, bool glowing)
{
    if (!m_zapper)
        return;
    playAnim(sequence);
    glowing ? FX::setRecursiveShader(m_zapper, findProgram("draw_laser_tree")) : FX::resetRecursiveShader(m_zapper);
}

// The shot

void SkillEffectLaser::startPlay(AreaBase* tree)
{
    // Lights of an earlier shot may still be in the scene, and the addLight calls below overwrite
    // the only references to them.
    removeLights();
    m_tree = tree;
    m_time = 0;
    m_charging = true;
    getApp()->getAudioService()->playEffect("tree_zapper_start.mp3");

    m_spot = addLight("skillResources/laserSpot.png", {0.5f, 0.5f});
    m_spot->setScale(0);
    // Timeline in seconds: wait until 2.3, grow to double or triple size by 2.4, shrink to half
    // size by 2.9, hold until 3.4, fade out by 3.7.
    m_spot->runAction(
        Sequence::create({Delay::create(chargingSeconds), ScaleTo::create(0.1f, engine::Random::next() % 2 ? 2 : 3),
                          ScaleTo::create(0.5f, 0.5f), Delay::create(0.5f), FadeOut::create(fading)}));

    m_beam = addLight("skillResources/laser.png", {0.5f, 1});
    m_beam->setScaleX(0);
    m_beam->setScaleY(beamHeight);
    // The texture has to repeat, because refresh keeps raising the offset of its coordinates far
    // beyond 1.
    m_beam->getTexture()->setParameters(flowing);
    if (ShaderProgram* const program = findProgram("draw_laser"))
        m_beam->setShaderProgram(program);
    // This sequence drives the shot: skillStart at 2.3 seconds, fading from 3.5, skillFinish at
    // 3.8. It hangs on the beam, so the beam has to stay in the scene for the delegate to hear of
    // the end.
    m_beam->runAction(Sequence::create(
        {Delay::create(chargingSeconds), CallFunction::create({this, &SkillEffectLaser::skillStart}),
         Delay::create(1.2f), FadeOut::create(fading), CallFunction::create({this, &SkillEffectLaser::skillFinish})}));
    // Runs beside the sequence above and changes only the width: from 0 to 4 in a tenth of a
    // second, then back to 0 at 3.6 seconds, while the fade is under way.
    m_beam->runAction(Sequence::create(
        {Delay::create(chargingSeconds), ScaleTo::create(0.1f, 4, beamHeight), ScaleTo::create(1.2f, 0, beamHeight)}));
    if (m_zapper)
        m_zapper->setVisible(true);
    playZapper("chongneng", true);
}

Sprite* SkillEffectLaser::addLight(const char* picture, const engine::Point& anchor)
{
    const engine::Size window = getWindow();
    Sprite* const light = getApp()->getTextureManager()->spriteWithFileNameSafe(findSkillFile(picture).c_str());
    light->setAnchorPoint(anchor);
    light->setPosition(window.width / 2, window.height / 2);
    // Both lights stay transparent through the charging, until skillStart sets them to full
    // opacity.
    light->setOpacity(0);
    light->setBlendFunc(glaring);
    GameScene::sharedInstance()->addChild(light, lightZ);
    return light;
}

void SkillEffectLaser::removeLights()
{
    // The references are weak, so a light that has already gone is skipped and a repeated call
    // does no harm.
    for (const auto& light : {m_spot, m_beam})
        if (light)
            light->removeFromParent();
}

void SkillEffectLaser::skillStart()
{
    constexpr unsigned particleCount = 100;
    constexpr float particleScale = 3;
    // The delegate may drop the effect when it hears of the start, and the lines after that call
    // still use members.
    const engine::Ref<SkillEffectLaser> self(this);
    m_charging = false;
    for (const auto& light : {m_spot, m_beam})
        if (light)
            light->setOpacity(255);

    const engine::Size window = getWindow();
    auto* const burst = engine::autoreleased(new ParticleLaser);
    burst->initWithTotalParticles(particleCount);
    burst->setPosition(window.width / 2, window.height / 2);
    // Evens out the content scale: at a factor of 2 the burst is scaled by 1.5 instead of 3.
    burst->setScale(particleScale / engine::Director::instance()->getContentScaleFactor());
    GameScene::sharedInstance()->addChild(burst);

    if (m_delegate)
        m_delegate->onSkillEffectStatus(this, SkillEffectStatusStarted);
    playZapper("shifang", false);
    // Cuts off the charging sound, along with all other effects that are playing. It has to come
    // before the next line, or it would silence the shot as well.
    getApp()->getAudioService()->stopAllEffect();
    getApp()->getAudioService()->playEffect("tree_zapper_end.mp3");
}

void SkillEffectLaser::skillFinish()
{
    if (m_delegate)
        m_delegate->onSkillEffectStatus(this, SkillEffectStatusFinished);
}

void SkillEffectLaser::completedAnimationSequenceNamed(const char* name)
{
    constexpr float seconds = 0.3f;
    // Only the end of the firing sequence moves the machine away; the ends of the idle and
    // charging sequences are ignored.
    if (std::strcmp(name, "shifang") == 0 && m_zapper)
        m_zapper->runAction(engine::MoveBy::create(seconds, {0, adjusted(-80)}));
}

void SkillEffectLaser::stopPlay()
{
    getApp()->getAudioService()->stopAllEffect();
    removeLights();
    playZapper("idle", false);
    if (m_zapper)
        m_zapper->setVisible(false);
}

void SkillEffectLaser::refresh()
{
    constexpr float step = 0.03f;
    setUniform("draw_laser", "v_texCoordAdd", {0, m_time, 0, 0});
    // The machine's glow moves only while charging. At an m_time of 1 the first three values are
    // 1.2, 0.1 and 0.96. Since the clock is raised afterwards, the first frame of a shot is drawn
    // with 0.
    if (m_charging)
        setUniform("draw_laser_tree", "v_texLightParams", {m_time * 1.2f, m_time * 0.1f, m_time * 0.8f * 1.2f, 0});
    m_time += step;
}
