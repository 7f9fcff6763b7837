#pragma once

#include <functional>
#include <string>
#include <string_view>

namespace pugi
{
class xml_node;
}

namespace engine
{
/// Small values that outlive the program, in one XML file of the writable folder. Changes are kept in memory until
/// flush(). Any thread.
class UserDefaults
{
public:
    static UserDefaults* instance();

    bool getBool(const char* key, bool fallback = false);
    int getInt(const char* key, int fallback = 0);
    float getFloat(const char* key, float fallback = 0);
    double getDouble(const char* key, double fallback = 0);
    std::string getString(const char* key, const std::string& fallback = "");

    void setBool(const char* key, bool value);
    void setInt(const char* key, int value);
    void setFloat(const char* key, float value);
    void setDouble(const char* key, double value);
    void setString(const char* key, const std::string& value);

    void flush();

    /// Values are enciphered on their way into the file. Either function answers false for a value that stays plain, so
    /// values from before the cipher was set still read.
    using Cipher = bool (*)(std::string_view in, std::string& out);
    void setCipher(Cipher encrypt, Cipher decrypt);

    /// Works on the root of the document. Elements of others below it survive every flush.
    void withDocument(const std::function<void(pugi::xml_node root)>& work);

private:
    UserDefaults();
    ~UserDefaults() = delete;

    struct Store;
    Store* const m_store;
};
}
