/*
 * Lets a caller reject several gifts at once, all named by their request ids on construction.
 */
#pragma once

#include "Game/Session/WebService/CWebService.h"

#include <string>
#include <vector>

namespace Zentik
{
class IDataObject;
}

/// Rejects gifts.
class RejectAcceptGift : public CWebService
{
public:
    explicit RejectAcceptGift(const std::vector<std::string>& requestIds);
    using CWebService::process;
    void process(Zentik::IDataObject* root) override;
};
