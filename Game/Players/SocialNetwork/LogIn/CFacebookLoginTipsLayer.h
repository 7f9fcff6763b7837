#pragma once

#include "Game/Players/SocialNetwork/LogIn/LoginPromptLayer.h"

/// Tells what a log-in to the social network is good for.
class CFacebookLoginTipsLayer : public LoginPromptLayer
{
public:
    static CFacebookLoginTipsLayer* create();
    CFacebookLoginTipsLayer();

protected:
    std::string getTitle() const override;
    void initTexts() override;
    void leave() override;
};
