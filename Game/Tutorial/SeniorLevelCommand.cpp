/*
 * Both execute() and onTutorialMessage() run only the NOT_BUILT_YET marker; the destructor is
 * defaulted.
 */
#include "Game/Tutorial/SeniorLevelCommand.h"

#include "Engine/Platform/NotBuiltYet.h"

SeniorLevelCommand::~SeniorLevelCommand() = default;

void SeniorLevelCommand::execute()
{
    NOT_BUILT_YET;
}

void SeniorLevelCommand::onTutorialMessage(const std::string&, engine::Object*)
{
    NOT_BUILT_YET;
}
