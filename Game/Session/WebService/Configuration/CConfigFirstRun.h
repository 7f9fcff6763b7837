#pragma once

#include <string>

namespace Zentik
{
class IDataObject;
}

/// The configurations on the device: takes the shipped ones when there are none, and clears them.
class CConfigFirstRun
{
public:
    static bool checkIfNeedFirstRun();
    static bool copyConfigToCacheFromBuiltIn();
    /// Never replaces what is there.
    static bool checkToCopy(Zentik::IDataObject* package);
    static void checkToCopy(const char* configName, Zentik::IDataObject* package);

    /// The server from which the configurations came. An empty name changes nothing.
    static void setConfigServer(const char* name);
    static const char* getConfigServer(std::string& out);

    static void clearAllConfigCache();
    /// Those with texts, when the player changes the language.
    static void clearLangConfigCache();
};

/// They are fetched anew at the next start.
void clearConfigCache(const char** names, int count);
