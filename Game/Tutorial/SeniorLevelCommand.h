#pragma once

#include "Game/Tutorial/TutorialCommand.h"

/// The stages in which the player gets to know the experience bank.
class SeniorLevelCommand : public TutorialCommand
{
public:
    ~SeniorLevelCommand() override;

    void execute() override;

protected:
    void onTutorialMessage(const std::string& channel, engine::Object* message);
};
