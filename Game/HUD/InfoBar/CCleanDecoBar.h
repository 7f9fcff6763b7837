#pragma once

#include "Game/HUD/InfoBar/CInfoBar.h"

namespace engine
{
class MenuItemSprite;
}

/// Counter of cleaned decorations: done and limit, with a button that explains them.
class CCleanDecoBar : public CInfoBar
{
public:
    CCleanDecoBar() : CInfoBar(kPropertyCleanDeco) {}
    ~CCleanDecoBar() override;

    void onEnter() override;
    void onExit() override;
    bool isPanelClicked(engine::Touch* touch) override;
    /// The hint button.
    virtual void menuCallback(engine::Object* sender);

protected:
    /// Without a frame the hint button has its usual picture.
    virtual void addMenuItem(engine::MenuHandler handler, const char* frame);
    void addIcon() override;
    void addLabel() override;
    void initVal() override;
    void updateNum() override;

    /// Both at once, without counting.
    void setCounts(int done, int limit);
    /// Done and limit, none below 0.
    void showCounts(int done, int limit);

    int maxVal = 0; ///< the limit
    engine::Weak<engine::MenuItemSprite> hintBtn;
};
