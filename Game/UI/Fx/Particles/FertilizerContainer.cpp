/*
 * Ends the effect by a timer, since FertilizerEmitter never sets active to 0, and hands it the
 * kind as type.
 */
#include "Game/UI/Fx/Particles/FertilizerContainer.h"

#include "Game/UI/Fx/Particles/EmitterBase.h"

void FertilizerContainer::onAnimationEnter()
{
    EmitterContainer::onAnimationEnter();
    scheduleOnce({this, &FertilizerContainer::remove}, 2);
}

void FertilizerContainer::prepare(EmitterBase& emitter) const
{
    emitter.U("type", static_cast<float>(m_kind));
}
