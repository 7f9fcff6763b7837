#pragma once

#include "Game/Common/BackKey/CActionToSysBar.h"
#include "Game/Guides/Pointers/CLightSpotNodeLayer.h"

/// Flies a pointing hand to the control to tap. The back key doesn't work meanwhile.
class CArrowGuideLayer : public CLightSpotNodeLayer, public CActionToSysBar
{
public:
    static CArrowGuideLayer* create(engine::Node* target, bool blockAllTouches = false, float delay = 0,
                                    bool clickToRemove = true);

    void onEnter() override;
    void onExit() override;
    bool respondToBackBtn() override;

protected:
    void addArrowWithAction() override;
    void moveEnd();
};
