#pragma once

#include "Engine/Scene/Layer.h"

#include <string>

/// The frame of a share panel with two buttons. Empty texts are left out.
class AddPanelBase : public engine::Layer
{
public:
    bool init() override;

    virtual void onBtn1() {}
    virtual void onBtn2() {}
    virtual std::string getBtn1IconName() { return {}; }
    virtual std::string getBtn2IconName() { return {}; }
    virtual std::string getBtn1Text() { return {}; }
    virtual std::string getBtn2Text() { return {}; }
    virtual std::string getDespText() { return {}; }

protected:
    void onMenuPressed(engine::Object* sender);
};

/// The one of the social network.
class AddFBPanel : public AddPanelBase
{
public:
    void onBtn1() override {}
    void onBtn2() override {}
    std::string getBtn1IconName() override;
    std::string getBtn2IconName() override;
    std::string getBtn1Text() override;
    std::string getBtn2Text() override;
    std::string getDespText() override;
};
