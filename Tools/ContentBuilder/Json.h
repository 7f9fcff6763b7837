#pragma once

#include <filesystem>
#include <stdexcept>
#include <string>
#include <utility>
#include <vector>

/// Why the content can't be built: the file, the line and what is wrong there.
struct ContentProblem : std::runtime_error
{
    using std::runtime_error::runtime_error;
};

/// A value of a content file, which knows where it stands; or one that the build makes up. Objects keep their order.
/// Whatever is asked of a value that it isn't ends the build with its file and line.
class Json
{
public:
    using Member = std::pair<std::string, Json>;

    Json() = default;
    Json(bool value) : m_kind(Kind::Bool), m_text(value ? "true" : "false") {}
    Json(int value) : Json(static_cast<long long>(value)) {}
    Json(long long value) : m_kind(Kind::Number), m_text(std::to_string(value)) {}
    Json(double value);
    Json(std::string value) : m_kind(Kind::Text), m_text(std::move(value)) {}
    Json(const char* value) : Json(std::string(value)) {}
    static Json object(std::vector<Member> members = {});
    static Json list(std::vector<Json> items = {});

    /// Content files may have comments, and a comma after the last member. A key that stands twice in an object is
    /// refused.
    static Json read(const std::filesystem::path& file);
    static Json parse(const std::string& text, const std::string& file);

    bool isNumber() const { return m_kind == Kind::Number; }
    bool isText() const { return m_kind == Kind::Text; }
    bool isList() const { return m_kind == Kind::List; }
    bool isObject() const { return m_kind == Kind::Object; }

    bool toBool() const;
    int toInt() const;
    double toDouble() const;
    const std::string& toText() const; ///< of a text or a number, as it is written
    const std::vector<Json>& items() const&;
    const std::vector<Json>& pair() const&; ///< the items of a list that must have two, such as a size
    const std::vector<Member>& members() const&;
    void pair() const&& = delete;
    void items() const&& = delete; ///< a loop over them would outlive the value
    void members() const&& = delete;

    const Json* find(const std::string& key) const; ///< null when there is none
    const Json& at(const std::string& key) const;
    bool has(const std::string& key) const { return find(key); }
    int get(const std::string& key, int otherwise) const;
    double get(const std::string& key, double otherwise) const;
    bool get(const std::string& key, bool otherwise) const;
    std::string get(const std::string& key, const char* otherwise) const;

    /// The number of an item or story in the key that this value stands under, or in its own text.
    int toId(const std::string& digits) const;

    /// The other value, which from now on stands where this one does.
    Json replaceBy(Json other) const;
    void set(const std::string& key, Json value); ///< replaces a value that is there
    void add(Json item);
    /// Joins the members of another object into this one, at every depth, and its items onto a list. Two values for one
    /// place are refused.
    void merge(const Json& other);

    std::string write() const;

    const std::string& getFile() const { return m_file; }
    std::string where() const; ///< "Content/Goods/Barn/items.json:12"
    [[noreturn]] void fail(const std::string& problem) const;

private:
    friend class JsonReader;
    enum class Kind
    {
        Null,
        Bool,
        Number,
        Text,
        List,
        Object
    };

    Json* member(const std::string& key);
    void write(std::string& out) const;
    [[noreturn]] void failToBe(const char* kind) const;

    Kind m_kind = Kind::Null;
    std::string m_text; ///< of a simple value
    std::vector<Json> m_items;
    std::vector<Member> m_members;
    std::string m_file;
    int m_line = 0;
    std::string m_key; ///< that it stands under, itself or in a list
};
