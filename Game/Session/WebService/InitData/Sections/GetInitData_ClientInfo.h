#pragma once

namespace Zentik
{
class IDataObject;
}

/// Reads the settings that the server keeps for the game.
class GetInitData_ClientInfo
{
public:
    static void parse(Zentik::IDataObject* section);
};
