/*
 * Declares the removal request, which handles both a parsed reply and a text one to update the
 * neighbour count.
 */
#pragma once

#include "Game/Session/WebService/CWebService.h"

/// Removes a neighbour on the server.
class DismissNeighbor : public CWebService
{
public:
    DismissNeighbor(const char* uid, bool isTemporary);

    using CWebService::process;
    void process(Zentik::IDataObject* reply) override;
    bool process(const char* text) override;
};
