#pragma once

#include <set>
#include <string>
#include <vector>

namespace engine
{
class Dictionary;
class Object;
}
namespace Zentik
{
class IDataObject;
}
class CWebService;

/// Makes the items of a configuration.
class IConfigDiffCallback
{
public:
    virtual ~IConfigDiffCallback() = default;
    /// An item that nobody owns yet, or null.
    virtual engine::Object* parseItem(const char* key, Zentik::IDataObject* value) = 0;
};

/// What one version of a configuration changes. Lives no longer than the document that it was read from.
class CConfigDiff
{
public:
    virtual ~CConfigDiff() = default;

    virtual int getVersionNum() const { return m_versionNum; }
    virtual void setVersionNum(int version) { m_versionNum = version; }
    /// Items by id, or null.
    virtual Zentik::IDataObject* getAdded() const { return m_added; }
    virtual Zentik::IDataObject* getUpdated() const { return m_updated; }
    std::vector<std::string>& getRemovedIds() { return m_removedIds; }

    /// Brings the items up to date with all changes after the local version.
    static void merge(engine::Dictionary* items, int localVersion, Zentik::IDataObject* document,
                      IConfigDiffCallback* parser);
    /// False for what is no list of changes.
    static bool parse(std::vector<CConfigDiff>& out, int localVersion, Zentik::IDataObject* document);
    static bool parseOneDiff(CConfigDiff& out, Zentik::IDataObject* element);
    /// Ids that were touched already stay as they are.
    void mergeTo(engine::Dictionary* items, IConfigDiffCallback* parser, std::set<std::string>& touchedIds) const;
    void internalMergeTo(engine::Dictionary* items, IConfigDiffCallback* parser, Zentik::IDataObject* changed,
                         std::set<std::string>& touchedIds) const;

    /// Tells the server which versions are here: in the document, or in the form.
    static void addConifgVersionParams(CWebService* request, bool asData);
    /// Whether the server's versions are others than those this game knows of.
    static bool checkConfigUpdate(Zentik::IDataObject* versions);
    static bool isConfigUpdated();
    static bool isStoreNeedUpdate();
    static bool isStoryNeedUpdate();

private:
    int m_versionNum = 0;
    Zentik::IDataObject* m_added = nullptr;
    Zentik::IDataObject* m_updated = nullptr;
    std::vector<std::string> m_removedIds;
};
