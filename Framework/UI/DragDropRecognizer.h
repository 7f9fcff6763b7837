#pragma once

#include "Framework/UI/GestureRecognizer.h"

/// One step of a drag.
class DragDrop : public engine::Object
{
public:
    static DragDrop* create(const engine::Point& begin = {}, const engine::Point& end = {},
                            engine::Object* userData = nullptr);

    const engine::Point& getBeginPoint() const { return m_begin; }
    const engine::Point& getEndPoint() const { return m_end; }
    engine::Object* getUserData() const { return m_userData.get(); }

private:
    engine::Point m_begin;
    engine::Point m_end;
    engine::Weak<engine::Object> m_userData;
};

/// Follows a finger that drags a node and drops it. Each target is called with a DragDrop; that of the base never is.
class DragDropRecognizer : public GestureRecognizer
{
public:
    static DragDropRecognizer* create();

    void setDragStartTarget(const engine::Callback<engine::Object*>& callback) { m_start.callback = callback; }
    void setDragStartTarget(int scriptHandler) { m_start.script.reset(scriptHandler); }
    void setDragTarget(const engine::Callback<engine::Object*>& callback) { m_drag.callback = callback; }
    void setDragTarget(int scriptHandler) { m_drag.script.reset(scriptHandler); }
    void setDropTarget(const engine::Callback<engine::Object*>& callback) { m_drop.callback = callback; }
    void setDropTarget(int scriptHandler) { m_drop.script.reset(scriptHandler); }

    /// A disabled one still takes its touches.
    virtual void setEnabled(bool enabled) { m_isEnabled = enabled; }
    virtual bool getEnabled() const { return m_isEnabled; }

    /// Handed on with every step.
    virtual void setUserData(engine::Object* data) { m_userData = data; }
    engine::Object* getUserData() const { return m_userData.get(); }

    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;

private:
    struct Receiver
    {
        engine::Callback<engine::Object*> callback;
        engine::ScriptHandler script;
    };
    void tell(const Receiver& receiver, engine::Touch* touch);

    Receiver m_start;
    Receiver m_drag;
    Receiver m_drop;
    engine::Ref<engine::Object> m_userData;
    engine::Point m_beginPoint;
    bool m_isEnabled = true;
};
