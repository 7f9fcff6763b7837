/*
 * A tutorial step that shows a dialogue and succeeds when a broadcast tells that the player has
 * answered it.
 */
#include "Game/Guides/Tutorial/IntroCommand.h"

#include "Game/Farm/Scene/GameScene.h"
#include "Game/Guides/Tutorial/TutorialMessage.h"

IntroCommand::IntroCommand(const std::string& layoutFile, const std::string& text, const std::string& buttonText)
    : m_layoutFile(layoutFile), m_text(text), m_buttonText(buttonText)
{
}

void IntroCommand::doExecute()
{
    GameScene::sharedInstance()->showIntroDialogue(m_layoutFile.c_str(), m_text.c_str(), m_buttonText.c_str());
}

void IntroCommand::doBroadcastCallback(const std::string& channel, engine::Object* message)
{
    // Other messages leave the dialogue open.
    if (TutorialMessage::getAction(channel, message) != "hint_open")
        return;
    // Closed before onSuccess, so that it is gone when the tutorial goes on.
    GameScene::sharedInstance()->closeIntroDialogue();
    onSuccess();
}
