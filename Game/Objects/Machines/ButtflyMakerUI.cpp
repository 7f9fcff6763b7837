/*
 * Starts the layout with "idle" or, on a site, "uc", through the base play(), because the override
 * drops sequences during construction.
 */
#include "Game/Objects/Machines/ButtflyMakerUI.h"

#include "Game/Objects/AreaData.h"

void ButtflyMakerUI::createMakerUI()
{
    AnimatedMakerUI::createMakerUI();
    AnimatedMakerUI::play("idle");
}

void ButtflyMakerUI::createIncompleteMakerUI()
{
    AnimatedMakerUI::createMakerUI();
    AnimatedMakerUI::play("uc");
}

void ButtflyMakerUI::play(const char* sequence)
{
    if (!m_areaData->isUnderConstruction())
        AnimatedMakerUI::play(sequence);
}
