#pragma once

#include "Engine/Base/Object.h"

#include <string>

namespace Zentik
{
class CResourceDownloadCollection;
class IDataObject;

/// Kinds of packages that a feature downloads, as bits.
enum FeatureResType : int
{
    FeatureResTypeScript = 1,
    FeatureResTypeUI = 2
};

/// One feature of the game that is written in scripts: its data, downloads and launch. Its scripts lie in a folder of
/// its name.
class CFeature : public engine::Object
{
public:
    CFeature(const char* name, bool willDownloadUIResources);

    /// Runs the script, or for null or an empty one the feature's launcher. False when the feature is off.
    virtual bool launch(const char* script);
    virtual void shutdown();
    /// What the next parsing() hands to the feature's scripts. Null drops it.
    virtual void setParsingData(IDataObject* data);
    virtual void setParsingDataStr(const char* data);
    virtual void parsing();
    /// Kinds are bits of FeatureResType.
    virtual void addDownloadResources(CResourceDownloadCollection* batch, int kinds);
    /// What the feature's scripts want beside that.
    virtual void addInnerDownloadResources(CResourceDownloadCollection* batch, bool neighbor);
    virtual void onZipResourceDownloadSuccess(int tag);
    virtual void onZipResourceDownloadFailure(int tag);
    virtual void resolveResourcePath(std::string& out, const char* file);
    /// Lets the feature's scripts schedule their reminders.
    virtual void scheduleFeatureLocalNotif();

    virtual bool getEnabled() const { return m_isEnabled; }
    virtual void setEnabled(bool enabled) { m_isEnabled = enabled; }
    virtual bool getWillDownloadUIResources() const { return m_willDownloadUIResources; }
    virtual void setWillDownloadUIResources(bool will) { m_willDownloadUIResources = will; }
    virtual const std::string& getName() const { return m_name; }
    /// The player's level from which on the feature is offered.
    virtual int getUnlcoklevel() const { return m_unlockLevel; }
    virtual void setUnlcoklevel(int level) { m_unlockLevel = level; }

private:
    bool requireController();
    void reportDownload(const char* function, int tag);

    std::string m_name;
    bool m_isEnabled = true;
    bool m_willDownloadUIResources;
    int m_unlockLevel = 20;
    std::string m_parsingData; ///< JSON; empty when there is none
};
}
