#pragma once

#include "Engine/Base/Array.h"

#include <map>
#include <string>

class MiFactory;

/// Keeps used objects by key and hands them out again, the one that waits longest first. It owns all that it made.
class MObjectPool : public engine::Object
{
public:
    static MObjectPool* create();
    virtual bool init() { return true; }

    /// Not owned.
    void setFactory(MiFactory* factory) { m_factory = factory; }

    /// A new object when none waits; null when the factory makes none.
    engine::Object* popObject(const std::string& key, engine::Object* data);
    /// Takes back an object that is in use, and nothing else.
    void recoverObject(engine::Object* object, const std::string& key);

private:
    struct Shelf
    {
        engine::Array inUse;
        engine::Array free;
    };

    MiFactory* m_factory = nullptr; ///< owns the pool
    std::map<std::string, Shelf> m_shelves;
};
