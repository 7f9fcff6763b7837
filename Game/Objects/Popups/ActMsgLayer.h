#pragma once

#include "Game/Common/BackKey/CPanel.h"

#include <string>

namespace engine
{
class NineSliceSprite;
}

/// A modal message with an OK button.
class ActMsgLayer : public Zentik::CPanel
{
public:
    static ActMsgLayer* create();

    bool init() override;
    void onEnter() override;

    /// Once, after create().
    virtual bool addMsg(const std::string& text);

protected:
    virtual bool initMenu();
    void onOKClicked(engine::Object* sender);

private:
    engine::Weak<engine::NineSliceSprite> m_background;
};
