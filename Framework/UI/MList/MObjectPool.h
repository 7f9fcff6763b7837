#pragma once

#include "Engine/Base/Object.h"

#include <string>

namespace engine
{
class Dictionary;
}
class MiFactory;

/// Keeps used objects by key and hands them out again, the one that waits longest first. It owns all that it made.
class MObjectPool : public engine::Object
{
public:
    static MObjectPool* create();
    virtual bool init();

    /// Not owned.
    void setFactory(MiFactory* factory) { m_factory = factory; }

    /// A new object when none waits; null when the factory makes none.
    engine::Object* popObject(const std::string& key, engine::Object* data);
    void recoverObject(engine::Object* object, const std::string& key);

private:
    MiFactory* m_factory = nullptr;          ///< owns the pool
    engine::Ref<engine::Dictionary> m_inUse; ///< key to array
    engine::Ref<engine::Dictionary> m_free;  ///< likewise
};
