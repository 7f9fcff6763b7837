#pragma once

#include "Game/WebService/CWebService.h"

#include <map>
#include <string>

namespace Zentik
{
class IDataObject;
}

/// Accepts gifts.
class AcceptGift : public CWebService
{
public:
    /// The items by the ids of their requests.
    explicit AcceptGift(const std::map<std::string, int>& gifts);
    using CWebService::process;
    void process(Zentik::IDataObject* root) override;

protected:
    /// Writes what the controller logged, and empties it.
    std::string writeGiftLog();
};
