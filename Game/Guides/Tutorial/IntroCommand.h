/*
 * Declares a tutorial command that keeps a layout file and two texts, and overrides both hooks of
 * its base: the one for the start and the one for messages.
 */
#pragma once

#include "Game/Guides/Tutorial/TutorialCommand.h"

/// Shows a hint dialogue until it has opened.
class IntroCommand : public TutorialCommand
{
public:
    IntroCommand(const std::string& layoutFile, const std::string& text, const std::string& buttonText);

    void doExecute() override;
    void doBroadcastCallback(const std::string& channel, engine::Object* message) override;

private:
    std::string m_layoutFile;
    std::string m_text;
    std::string m_buttonText;
};
