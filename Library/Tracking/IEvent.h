#pragma once

namespace Zentik
{
class CNameValueCollection;

/// Anything that can be tracked, with its details.
class IEvent
{
public:
    virtual ~IEvent() = default;

    virtual const char* getName() = 0;
    virtual void writeUserInfo(CNameValueCollection* /*details*/) {}
};
}
