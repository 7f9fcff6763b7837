#pragma once

namespace Zentik
{
/// The base of the objects that hold facts which are read once.
class CBaseContext
{
public:
    virtual ~CBaseContext() = default;
    virtual void dump() {}
};
}
