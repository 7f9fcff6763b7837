/*
 * Runs one emitter as a scene node. Entering creates it by name, lets prepare set its numbers and
 * ticks it thirty times a second; leaving stops the ticks and frees it.
 */
#include "Game/UI/Fx/Particles/EmitterContainer.h"

#include "Game/UI/Fx/Particles/EmitterBase.h"

EmitterContainer::EmitterContainer(const char* emitter) : m_name(emitter)
{
    setCanAddToBatch(false);
}

EmitterContainer::~EmitterContainer() = default;

void EmitterContainer::onAnimationEnter()
{
    m_emitter = createEmitter(m_name);
    prepare(*m_emitter);
    schedule({this, &EmitterContainer::update}, 1.0f / 30);
}

void EmitterContainer::onAnimationExit()
{
    unschedule({this, &EmitterContainer::update});
    m_emitter.reset();
}

void EmitterContainer::update(float)
{
    m_emitter->update();
    // An effect that can't tell its end has no such number.
    float active = 0;
    if (m_emitter->queryParam("active", active) && active == 0)
        removeFromParent();
}

void EmitterContainer::draw()
{
    // An emitter exists only between enter and exit, so a draw at another time shows nothing.
    if (m_emitter)
        m_emitter->render();
}
