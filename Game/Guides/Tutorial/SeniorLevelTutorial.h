#pragma once

#include "Game/Guides/Tutorial/TutorialBase.h"

/// Introduces the experience bank at the first senior level.
class SeniorLevelTutorial : public TutorialBase
{
public:
    static bool checkTutorialIsReady();
    static void startTutorial();

    bool tutorialIsReady() override;
    void execute() override;
};
