#pragma once

#include "Framework/Engine/CFrameworkObjectFactory.h"

namespace Zentik
{
class IDataReader;
}

/// Makes the game's own versions of the framework's services.
class CQMObjectFactory : public Zentik::CFrameworkObjectFactory
{
public:
    /// A reader for the protocol of a reply: 1 is MessagePack, anything else JSON. The caller owns it.
    virtual Zentik::IDataReader* createDataReader(int protocol);
};
