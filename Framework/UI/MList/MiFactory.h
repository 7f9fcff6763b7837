#pragma once

namespace engine
{
class Object;
}

/// Makes a new object for a piece of data.
class MiFactory
{
public:
    virtual ~MiFactory() = default;

    /// Autoreleased, or null.
    virtual engine::Object* createObject(engine::Object* data) = 0;
};
