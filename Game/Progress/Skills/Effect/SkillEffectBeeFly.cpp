/*
 * Sends bees from a hive to crops and tells the delegate when the whole swarm is back. Entering
 * the scene starts a looping hum and each bee's run; the bees then report through onPollinatePlant
 * and beeRunFinish. Leaving the scene pollinates whatever is still targeted, so an early end loses
 * no crop.
 */
#include "Game/Progress/Skills/Effect/SkillEffectBeeFly.h"

#include "Framework/Audio/CAudioService.h"
#include "Game/Objects/Machines/MakerUI.h"
#include "Game/Objects/Plants/Plant.h"
#include "Game/Progress/Skills/Effect/SkillBeeSprite.h"
#include "Game/Session/Application/GameApplication.h"

SkillEffectBeeFly* SkillEffectBeeFly::create(MakerUI* hive, int beeCount, const std::vector<AreaBase*>& crops)
{
    return engine::make<SkillEffectBeeFly>(hive, beeCount, crops);
}

SkillEffectBeeFly::SkillEffectBeeFly() = default;

SkillEffectBeeFly::~SkillEffectBeeFly() = default;

bool SkillEffectBeeFly::init(MakerUI* hive, int beeCount, const std::vector<AreaBase*>& crops)
{
    if (crops.empty() || !Node::init())
        return false;
    m_hive = hive;
    // Bees are dealt out in turn: five bees and three crops give the crop indexes 0, 1, 2, 0, 1.
    for (size_t i = 0; i < static_cast<size_t>(beeCount); ++i)
    {
        SkillBeeSprite* const bee = SkillBeeSprite::create({}, this);
        addChild(bee);
        m_flights.push_back({bee, dynamic_cast<Plant*>(crops[i % crops.size()])});
    }
    setTag(SkillEffectTagBeeFly);
    return true;
}

void SkillEffectBeeFly::onEnter()
{
    SkillEffectBase::onEnter();
    m_hum = getApp()->getAudioService()->playEffect("flight_of_bumblebee.mp3", true);
    for (const Flight& flight : m_flights)
        flight.bee->run(flight.crop->convertToWorldSpace({}));
}

void SkillEffectBeeFly::onExit()
{
    SkillEffectBase::onExit();
    getApp()->getAudioService()->stopEffect(m_hum);
    // The server counts on all of them, also when the cast ends early.
    for (const Flight& flight : m_flights)
        pollinate(*flight.crop);
}

void SkillEffectBeeFly::onPollinatePlant(SkillBeeSprite* bee)
{
    for (const Flight& flight : m_flights)
        if (flight.bee == bee)
            pollinate(*flight.crop);
}

void SkillEffectBeeFly::pollinate(Plant& crop)
{
    // The flag lets a crop be pollinated once per targeting. A second bee on the same crop, or
    // onExit after a normal landing, finds it cleared.
    if (!crop.m_bBeeTargeted)
        return;
    crop.m_bBeeTargeted = false;
    crop.pollinate(m_hive);
}

void SkillEffectBeeFly::beeRunFinish()
{
    if (++m_home == static_cast<int>(m_flights.size()) && m_delegate)
        m_delegate->onSkillEffectStatus(this, SkillEffectStatusFinished);
}
