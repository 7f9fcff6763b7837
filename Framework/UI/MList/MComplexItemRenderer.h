#pragma once

#include "Framework/UI/MList/MItemRenderer.h"

/// A list item whose content is a copy of a template. Where a long tap is on, a resting finger activates it again and
/// again.
class MComplexItemRenderer : public MItemRenderer
{
public:
    static MComplexItemRenderer* create();
    ~MComplexItemRenderer() override;

    /// Adds the copy as a child and takes over its size.
    virtual void initContentView(engine::Node* view);
    /// Returns the copy to its factory, which uses it again.
    virtual void destoryContentView();
    engine::Node* getContentView() const { return m_contentView.get(); }

    /// Which template it shows; -1 = none.
    virtual int getTempleteIndex() const { return m_templateIndex; }
    virtual void setTempleteIndex(int index) { m_templateIndex = index; }

    void setLongTapEnable(bool enabled) { m_hasLongTap = enabled; }
    /// Seconds.
    void setLongTapInterval(float interval) { m_longTapInterval = interval; }
    float getLongTapInterval() const { return m_longTapInterval; }
    virtual void LongTapCallback(float);

    /// Called without arguments before the copy is returned.
    void registerScriptDestoryContentViewHandler(int handler) { m_destroyViewScript.reset(handler); }
    void unregisterScriptDestoryContentViewHandler() { m_destroyViewScript.reset(); }

    void selected() override;
    void unselected() override;

private:
    engine::Ref<engine::Node> m_contentView;
    engine::ScriptHandler m_destroyViewScript;
    int m_templateIndex = -1;
    float m_longTapInterval = 0.2f;
    bool m_hasLongTap = false;
};
