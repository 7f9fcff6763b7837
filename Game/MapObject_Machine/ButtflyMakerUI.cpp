/*
 * Chooses which sequence a butterfly house shows and leaves the drawing and playing to
 * AnimatedMakerUI. A finished house starts with "idle" and an incomplete one with "uc". After
 * that, play() lets no other sequence in while the record says the house is under construction.
 */
#include "Game/MapObject_Machine/ButtflyMakerUI.h"

#include "Game/MapObject/AreaData.h"

void ButtflyMakerUI::createMakerUI()
{
    AnimatedMakerUI::createMakerUI();
    // The layout has to be created first, as the sequence plays on it. The qualified call goes
    // straight to the base and skips the check in play().
    AnimatedMakerUI::play("idle");
}

void ButtflyMakerUI::createIncompleteMakerUI()
{
    AnimatedMakerUI::createMakerUI();
    // The qualified name matters here: this class's own play() drops each request while the house
    // is under construction, and "uc" would never start.
    AnimatedMakerUI::play("uc");
}

void ButtflyMakerUI::play(const char* sequence)
{
    // Drops the request silently, so "uc" goes on when something asks for another sequence, such
    // as "idle", during construction.
    if (!m_areaData->isUnderConstruction())
        AnimatedMakerUI::play(sequence);
}
