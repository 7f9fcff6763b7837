#include "Framework/Configuration/CConfiguration.h"
#include "Framework/Configuration/CConfigurationManager.h"
#include "Framework/Cryptor/CXXTeaDecryptor.h"
#include "Framework/DataBase.h"
#include "Framework/Resourcing/CRemoteResource.h"
#include "Framework/Resourcing/CResourceDownloadCollection.h"
#include "Framework/Serialize/CJSONReader.h"
#include "Game/Progress/Stories/GetStoryData.h"
#include "Game/Progress/Stories/GetStoryLang.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/Session/WebService/Configuration/GetStoreData.h"
#include "Game/Session/WebService/Configuration/GetStoreLang.h"
#include "Game/Session/WebService/InitData/ParseHelper.h"
#include "Library/Debugging/CError.h"
#include "Library/Files/CCompressUtil.h"
#include "Library/Files/IFileManager.h"

#include <cstdint>
#include <cstdio>
#include <cstring>

namespace
{
constexpr const char* folder = "conf_data/";
/// Begins a file that the server has enciphered.
constexpr int32_t serverMark = 1111;
/// No configuration comes near it. A lying length must not take the device's memory.
constexpr int32_t longest = 256 * 1024 * 1024;

constexpr const char* downloadNames[][2] = {
    {"store_ori", "storeorig"}, {"story_ori", "storyorig"}, {"store_lang", "storelang"}, {"story_lang", "storylang"}};

std::string localFile(const std::string& downloadName)
{
    return folder + downloadName + ".json";
}

std::string pathOf(const std::string& downloadName)
{
    return getApp()->getResourceManager()->getCacheRootPath() + "/" + localFile(downloadName);
}

std::string remotePath(const std::string& downloadName)
{
    const bool isForAll = downloadName.find("orig") != downloadName.npos;
    return std::string(folder) + "i18n/" +
           (isForAll ? "common" : getApp()->getLocalizationManager()->getServerLanguage()) + "/" + downloadName +
           ".zip";
}

int32_t readInt(const void* bytes)
{
    int32_t number;
    std::memcpy(&number, bytes, sizeof(number));
    return number;
}

bool isEnciphered(const std::string& path)
{
    std::FILE* const file = std::fopen(path.c_str(), "rb");
    char bytes[sizeof(int32_t)];
    const bool isRead = file && std::fread(bytes, sizeof(bytes), 1, file) == 1;
    if (file)
        std::fclose(file);
    return isRead && (readInt(bytes) == serverMark ||
                      static_cast<uint32_t>(readInt(bytes)) == Zentik::CConfiguration::getCryptoId());
}

/// Turns the file's bytes into the document. Else the reason, which goes before and after the file's name.
struct Reason
{
    const char* before = nullptr;
    const char* after = "";
};
Reason decipherFromServer(std::vector<char>& bytes)
{
    constexpr size_t mark = sizeof(int32_t);
    if (bytes.size() <= mark || readInt(bytes.data()) != serverMark)
        return {"Failed parsing file ", " and this file is not a valid server encrypted file"};
    Zentik::CXXTeaDecryptor cipher;
    cipher.setKey(CATALOGUE_KEY);
    if (!cipher.processBuffer(bytes.data() + mark, bytes.size() - 1 - mark))
        return {"Failed decrypt server encrypted file "};

    const uint8_t* const plain = cipher.getProcessedBuffData();
    const size_t size = cipher.getProcessedBuffSize();
    const int32_t length = size > mark ? readInt(plain) : 0;
    constexpr Reason broken{"Failed parsing file ", " and this file is failed to uncompress"};
    if (length <= 0 || length > longest)
        return broken;
    bytes.assign(static_cast<size_t>(length) + 1, 0);
    unsigned long written = static_cast<unsigned long>(length);
    if (!Zentik::CCompressUtil::UnCompress(bytes.data(), written, plain + mark, size - mark) ||
        written != static_cast<unsigned long>(length))
        return broken;
    return {};
}

/// Whether it was enciphered. A plain file is enciphered on the device from now on.
bool decipherOwn(std::vector<char>& bytes, const std::string& path)
{
    unsigned char* out = nullptr;
    size_t size = 0;
    const size_t length = bytes.size() - 1;
    if (Zentik::CConfiguration::decrypt(bytes.data(), length, &out, size))
    {
        const std::unique_ptr<unsigned char[]> plain(out);
        bytes.assign(out, out + size);
        bytes.push_back(0);
        return true;
    }
    if (Zentik::CConfiguration::encrypt(bytes.data(), length, &out, size))
    {
        const std::unique_ptr<unsigned char[]> envelope(out);
        getApp()->getFileManager()->writeToFile(path.c_str(), reinterpret_cast<const char*>(out), size);
    }
    return false;
}
}

std::string IncrementUpdatable::getDownloadName(const std::string& configName, bool diff)
{
    for (const auto& [configuration, name] : downloadNames)
        if (configName == configuration)
            return diff ? std::string("diff_") + name : name;
    return {};
}

void IncrementUpdatable::addDownloadRes(Zentik::CResourceDownloadCollection* downloads, const std::string& configName,
                                        bool diff, bool forced)
{
    const std::string name = getDownloadName(configName, diff);
    Zentik::IFileManager* const files = getApp()->getFileManager();
    const std::string path = pathOf(name);
    if (files->fileExistsAtPath(path.c_str()) && (forced || !isEnciphered(path)))
        files->removeItemAtPath(path.c_str());

    CQMResourceManager* const resources = getApp()->getResourceManager();
    Zentik::CRemoteResource* const file = resources->getRemoteResource(
        remotePath(name).c_str(), localFile(name).c_str(), Zentik::ResourceTypeNeighborZip, false);
    if (!file)
        return;
    files->createDirectoryAtPath((resources->getCacheRootPath() + "/" + folder).c_str());
    downloads->addResource(file, false);
}

Zentik::IDataObject* IncrementUpdatable::loadConfig(const std::string& configName, bool diff,
                                                    Zentik::IDataReader*& reader, std::string& error,
                                                    bool serverEncrypted)
{
    const std::string name = getDownloadName(configName, diff);
    const std::string file = localFile(name);
    const std::string path = pathOf(name);
    Zentik::IFileManager* const files = getApp()->getFileManager();
    std::vector<char> bytes;
    if (!files->readFromFile(path.c_str(), bytes))
    {
        error = files->fileExistsAtPath(path.c_str()) ? "Failed open file " + file : file + " is not existed";
        return nullptr;
    }

    bool isDeciphered = false;
    if (!serverEncrypted)
        isDeciphered = decipherOwn(bytes, path);
    else if (const Reason reason = decipherFromServer(bytes); reason.before)
    {
        error = reason.before + file + reason.after;
        return nullptr;
    }

    auto json = std::make_unique<Zentik::CJSONReader>();
    if (!json->parse(&bytes))
    {
        error = "Failed parsing file " + file + " and this file is " + (isDeciphered ? "decrypted" : "not decryped");
        return nullptr;
    }
    reader = json.release();
    return reader->getRootDataObject();
}

bool IncrementUpdatable::loadPMConfigs(std::string& error)
{
    if (!getApp()->getConfigurationManager()->getDownloadFromCDN())
        return true;

    // Nothing is replaced unless everything can be.
    constexpr const char* names[] = {"store_ori", "store_lang", "story_ori", "story_lang"};
    std::unique_ptr<Zentik::IDataReader> readers[std::size(names)];
    Zentik::IDataObject* documents[std::size(names)];
    for (size_t i = 0; i < std::size(names); ++i)
    {
        Zentik::IDataReader* reader = nullptr;
        documents[i] = loadConfig(names[i], false, reader, error, std::string_view(names[i]).ends_with("_ori"));
        readers[i].reset(reader);
        if (!documents[i])
            return false;
    }

    GetStoreOri items;
    GetStoreLang itemTexts;
    GetStoryOri stories;
    GetStoryLang storyTexts;
    IncrementUpdatable* const parsers[] = {&items, &itemTexts, &stories, &storyTexts};
    for (size_t i = 0; i < std::size(names); ++i)
    {
        parsers[i]->process(documents[i], nullptr);
        if (parsers[i]->hasError())
        {
            error = parsers[i]->getError()->getMessage();
            return false;
        }
        readers[i].reset();
        if (parsers[i] == &itemTexts)
        {
            ParseHelper::mergeStoreLang();
            GetStoreData::parseFreeGiftData();
        }
    }
    ParseHelper::mergeStoryLang();
    DataBase::purgeSharedStrValue();
    return true;
}
