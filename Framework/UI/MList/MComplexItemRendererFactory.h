#pragma once

#include "Engine/Script/ScriptHandler.h"
#include "Framework/UI/MList/MItemRendererFactory.h"

#include <map>
#include <string>

namespace engine
{
class Array;
class Node;
}
class MComplexItemViewFactory;

/// Makes list items from the template that fits their data. Game code overrides createObject() to make renderers of its
/// own, and getTempleteIndex() where there are several templates.
class MComplexItemRendererFactory : public MItemRendererFactory
{
public:
    static MComplexItemRendererFactory* create();
    MComplexItemRendererFactory();
    ~MComplexItemRendererFactory() override;
    bool init() override;

    void setTemplateList(engine::Array* templates);
    engine::Array* getTempletes() const { return m_templates.get(); }
    MComplexItemViewFactory* getContentViewFacotry() const { return m_viewFactory.get(); }
    virtual int getTempleteIndex(engine::Object* data);

    /// The script function gets a new renderer and the data, and fills the renderer in.
    void registerScriptCreateObjectHandler(int handler) { m_createScript.reset(handler); }
    void unregisterScriptCreateObjectHandler() { m_createScript.reset(); }

    engine::Object* createObject(engine::Object* data) override;
    engine::Object* popObject(engine::Object* data) override;
    void recoverObject(engine::Object* object, engine::Object* data) override;
    /// A copy of the template for the data.
    virtual engine::Node* createContentView(engine::Object* data);

private:
    /// Renderers and their contents are kept apart by template.
    const std::string& poolKey(int index);

    engine::ScriptHandler m_createScript;
    engine::Ref<MComplexItemViewFactory> m_viewFactory;
    engine::Ref<engine::Array> m_templates;
    std::map<int, std::string> m_poolKeys; ///< by template
};
