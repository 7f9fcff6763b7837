#pragma once

#include <string>
#include <vector>

namespace Zentik
{
/// A downloaded archive whose files go to several places, and what is needed to store them as if at once: a game that
/// is killed on the way finishes that with its next start.
struct ArrivedPackage
{
    std::string archive;              ///< its path, in a folder where downloads wait
    std::string place;                ///< of the resource. Other files of the archive join what lies around it
    std::vector<std::string> members; ///< the wanted ones, or none for all
    bool keepsArchive = false;        ///< the archive itself goes to the place

    /// Unpacks into getContent(), for a look before anything is stored.
    bool unpack() const;
    std::string getContent() const { return archive + ".content"; }
    /// Moves to its places what was unpacked.
    bool store() const;
    /// Removes the archive and all that came from it and wasn't stored.
    void clear() const;

    /// Finishes what a killed game had begun to store, and removes the folder where downloads wait.
    static void finishAll(const std::string& folder);

private:
    std::string getNote() const { return archive + ".note"; }
    std::string getOwn() const { return archive + ".own"; }
    bool fillFolder() const;
};
}
