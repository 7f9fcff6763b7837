/*
 * Collects the settings of all features by file name, then packs one archive for each name that
 * the game knows and writes the JSON ones for the server too. Gathering comes first, so that a
 * name given twice is refused before anything is packed.
 */
#include "Tools/ContentBuilder/Settings.h"

#include "Game/Session/Downloads/SettingsPackages.h"
#include "Tools/ContentBuilder/FileTools.h"
#include "Tools/ContentBuilder/Json.h"
#include "Tools/ContentBuilder/Packages.h"

#include <algorithm>
#include <iterator>
#include <map>

void packSettings(const std::vector<std::filesystem::path>& features, Packages& packages,
                  const std::filesystem::path& server)
{
    std::map<std::string, Json> given;
    for (const std::filesystem::path& feature : features)
    {
        const std::filesystem::path folder = feature / "settings";
        if (!std::filesystem::exists(folder))
            continue;
        for (const auto& file : std::filesystem::directory_iterator(folder))
        {
            const Json data = Json::read(file.path());
            const std::string name = file.path().stem();
            // A misspelt file would otherwise be left out silently, because the loop below asks
            // only for known names.
            if (std::find(std::begin(jsonSettings), std::end(jsonSettings), name) == std::end(jsonSettings))
                data.fail("the game knows no settings of this name");
            if (!given.emplace(name, data).second)
                data.fail("these settings are given already in " + given.at(name).where());
        }
    }
    for (const std::string name : jsonSettings)
    {
        // Settings that no feature gives are packed as an empty object, so each known name has its
        // archive.
        const Json data = given.contains(name) ? given.at(name) : Json::object();
        packages.addArchive("lua_scripts/lua_conf/" + name + ".zip", name + "/" + name + ".json",
                            Json::object({{"data", data}}).write());
        writeFile(server / "settings" / (name + ".json"), data.write());
    }
    for (const std::string name : luaSettings)
        packages.addArchive("lua_scripts/lua_conf/" + name + ".zip", name + "/config.lua", "return {}\n");
}
