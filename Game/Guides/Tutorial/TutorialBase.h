#pragma once

#include "Engine/Base/Object.h"

/// The base of the tutorials. A new one belongs to the tutorial service.
class TutorialBase
{
public:
    TutorialBase();
    virtual ~TutorialBase();
    TutorialBase(const TutorialBase&) = delete;
    TutorialBase& operator=(const TutorialBase&) = delete;

    virtual void init(engine::Object* userObject);
    virtual bool tutorialIsReady() = 0;
    virtual void execute() = 0;

protected:
    engine::Ref<engine::Object> m_pUserObject;
};
