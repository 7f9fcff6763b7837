/*
 * Stores the layout file and the two texts at construction; execute() and onTutorialMessage() run
 * only the NOT_BUILT_YET marker and use none of them.
 */
#include "Game/Tutorial/IntroCommand.h"

#include "Engine/Platform/NotBuiltYet.h"

IntroCommand::IntroCommand(const std::string& layoutFile, const std::string& text, const std::string& buttonText)
    : m_layoutFile(layoutFile), m_text(text), m_buttonText(buttonText)
{
}

IntroCommand::~IntroCommand() = default;

void IntroCommand::execute()
{
    NOT_BUILT_YET;
}

void IntroCommand::onTutorialMessage(const std::string&, engine::Object*)
{
    NOT_BUILT_YET;
}
