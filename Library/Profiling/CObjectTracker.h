#pragma once

namespace Zentik
{
/// Is told when tracked objects are made and destroyed, and keeps nothing of it.
class CObjectTracker
{
public:
    void registerAllocation(void* /*object*/, const char* /*typeName*/, int /*size*/, void (* /*deleter*/)(void*),
                            const char* /*file*/, int /*line*/)
    {
    }
    void registerDeallocation(void* /*object*/) {}
    void dump() {}
};
}
