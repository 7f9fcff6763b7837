#pragma once

namespace Zentik
{
class IDataObject;
}

/// Reads how far the player's achievements are.
class GetInitData_Achievement
{
public:
    static void parse(Zentik::IDataObject* section);

protected:
    static void parseOneUserAchievement(Zentik::IDataObject* achievement);
};
