#pragma once

#include "Engine/Base/Color.h"
#include "Engine/Scene/Node.h"
#include "Engine/Script/ScriptHandler.h"

namespace engine
{
class NotificationCenter;
}
class MList;
class MScrollView;

/// Shows one item of a list. The list binds it to the item's data and tells it of touches; its script functions get
/// the data each time.
class MItemRenderer : public engine::Node
{
public:
    static MItemRenderer* create();
    ~MItemRenderer() override;

    /// A finger is on the item.
    virtual void selected();
    virtual void unselected();
    /// A tap.
    virtual void activate();

    virtual void setData(engine::Object* data);
    engine::Object* getData() const { return m_data.get(); }

    // Do nothing here.
    virtual void setOpacity(unsigned char) {}
    virtual void setColor(const engine::Color3B&) {}

    // Set by the list before the data.

    virtual MScrollView* getScrollViewer() const { return m_scrollViewer.get(); }
    virtual void setScrollViewer(MScrollView* view);
    virtual MList* getMList() const { return m_list.get(); }
    virtual void setMList(MList* list);
    virtual engine::NotificationCenter* getDispatcher() const { return m_dispatcher.get(); }
    virtual void setDispatcher(engine::NotificationCenter* dispatcher);

    void registerScriptSelectedHandler(int handler) { m_selectedScript.reset(handler); }
    void unregisterScriptSelectedHandler() { m_selectedScript.reset(); }
    void registerScriptUnselectedHandler(int handler) { m_unselectedScript.reset(handler); }
    void unregisterScriptUnselectedHandler() { m_unselectedScript.reset(); }
    void registerScriptActivateHandler(int handler) { m_activateScript.reset(handler); }
    void unregisterScriptActivateHandler() { m_activateScript.reset(); }
    void registerScriptSetDataHandler(int handler) { m_setDataScript.reset(handler); }
    void unregisterScriptSetDataHandler() { m_setDataScript.reset(); }
    void registerScriptDestoryHandler(int handler) { m_destroyScript.reset(handler); }
    void unregisterScriptDestoryHandler() { m_destroyScript.reset(); }

private:
    engine::Weak<MScrollView> m_scrollViewer;
    engine::Weak<MList> m_list;
    engine::Weak<engine::NotificationCenter> m_dispatcher;
    engine::Ref<engine::Object> m_data;
    engine::ScriptHandler m_selectedScript;
    engine::ScriptHandler m_unselectedScript;
    engine::ScriptHandler m_activateScript;
    engine::ScriptHandler m_setDataScript;
    engine::ScriptHandler m_destroyScript;
};
