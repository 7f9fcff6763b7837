#pragma once

#include "Framework/UI/MList/MFactory.h"

#include <map>
#include <string>

namespace engine
{
class Node;
}

/// Makes and recycles copies of a template node, by the key of each template.
class MComplexItemViewFactory : public MFactory
{
public:
    static MComplexItemViewFactory* create();

    /// What is copied from now on.
    void setItemViewTemplate(engine::Node* node, const char* key);

    engine::Object* createObject(engine::Object* data) override;
    engine::Object* popObject(engine::Object* data) override;
    void recoverObject(engine::Object* object, engine::Object* data) override;

private:
    engine::Ref<engine::Node> m_template;
    std::string m_key = "MComplexItemViewFactory";
    std::map<engine::Object*, std::string> m_keys; ///< of the copies, which the pool keeps alive
};
