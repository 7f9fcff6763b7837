/*
 * Hands each new tutorial to the service, which deletes the one it held before.
 */
#include "Game/Guides/Tutorial/TutorialBase.h"

#include "Game/Guides/Tutorial/TutorialService.h"

TutorialBase::TutorialBase()
{
    TutorialService::sharedInstance()->setTutorial(this);
}

TutorialBase::~TutorialBase() = default;

void TutorialBase::init(engine::Object* userObject)
{
    m_pUserObject = userObject;
}
