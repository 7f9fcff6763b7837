/*
 * Declares the reader of the kitchen section, which has static methods only and writes to the
 * shared kitchen objects.
 */
#pragma once

namespace Zentik
{
class IDataObject;
}

/// Reads the kitchen: recipes, power, tools and favourites.
class GetInitData_Kitchen
{
public:
    // The entry point: it clears the old state and calls the methods below in their required
    // order.
    static void parse(Zentik::IDataObject* section);

protected:
    static void parsePowerSetting(Zentik::IDataObject* setting);
    static void parseCookbookConfig(Zentik::IDataObject* cookbooks);
    static void parseUserInfo(Zentik::IDataObject* info);
    static void parseUtensilData(Zentik::IDataObject* utensils);
    static void parseFavoriteCookbook(Zentik::IDataObject* cookbooks);
};
