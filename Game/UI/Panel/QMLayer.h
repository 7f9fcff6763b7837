#pragma once

#include "Engine/Layout/AnimationManager.h"
#include "Game/UI/Panel/CBaseLayer.h"

namespace Zentik
{
/// The base of panels that one interface layout holds whole. The panel is the layout's owner: a subclass that assigns
/// members and resolves selectors gets its nodes and buttons.
class QMLayer : public CBaseLayer, public engine::AnimationDelegate
{
public:
    explicit QMLayer(const std::string& layoutFile, bool withMask = true, const std::string& name = "CBaseLayer");

    /// Mask, panel and menu, in this order. The first that fails ends it.
    bool init() override;
    void onEnter() override;
    void onExit() override;

    void completedAnimationSequenceNamed(const char* name) override = 0;

    engine::AnimationManager* getCCBAnimationManager() const { return m_animationManager.get(); }

protected:
    virtual bool initMask();
    /// Loads the layout and puts it into the middle of the screen.
    virtual bool initPanel();
    /// For the subclass's own menu work.
    virtual bool initMenu();

    bool getHasClosed() const { return m_hasClosed; }
    void setHasClosed(bool closed) { m_hasClosed = closed; }

private:
    std::string m_layoutFile;
    bool m_withMask;
    engine::Ref<engine::AnimationManager> m_animationManager;
    bool m_hasClosed = false;
};
}
