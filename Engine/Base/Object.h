#pragma once

#include <atomic>
#include <cstddef>
#include <cstdint>
#include <type_traits>
#include <utility>

namespace engine
{
class Object;

/// Outlives its object and says then that it died. Held through Life and Weak.
struct Lifeline
{
    std::atomic<int> holders{1};
    std::atomic<bool> over{false};
};

/// Who stores data about objects by their address, and must delete it when they die.
enum class Keeper : uint8_t
{
    Scripts,
    Layouts
};

/// The base of nearly everything that several owners hold. An object begins with a count of one, which its maker owns;
/// the last release destroys it at once. It may just as well be a global, a member or a local, or end by plain delete.
/// Counting works on every thread.
class Object
{
public:
    Object() = default;
    /// A copy starts with a count of one, and without data that a keeper has about the original.
    Object(const Object&) {}
    Object& operator=(const Object&) { return *this; }
    virtual ~Object();

    virtual void retain();
    virtual void release();

    /// Gives the caller's count to this thread's pool, which releases it later.
    void autorelease();

    /// 0 while the last release destroys the object.
    int getRetainCount() const;

    /// A new object that the caller owns, or null for a kind that can't be copied.
    virtual Object* copyWithZone(void* zone);
    virtual bool isEqual(const Object* other) const { return this == other; }

    /// Called every frame once the scheduler was asked for it.
    virtual void update(float) {}

    /// From now on the keeper is told when this object dies, on the thread on which it dies.
    void markKept(Keeper keeper);
    /// Each keeper names its function once, before it marks anything. It may use the address, but not the object.
    static void setForgetter(Keeper keeper, void (*forget)(Object*));

private:
    friend class Life;
    Lifeline* lifeline() const;

    std::atomic<int> m_count{1};
    std::atomic<uint8_t> m_keepers{0};
    mutable std::atomic<Lifeline*> m_lifeline{nullptr};
};

/// The Object behind a pointer of any class, also where Object is not its first base. Null when there is none.
template <class T> Object* objectOf(T* pointer)
{
    using Class = std::remove_cv_t<T>;
    auto* const plain = const_cast<Class*>(pointer);
    if constexpr (std::is_convertible_v<Class*, Object*>)
        return plain;
    else if constexpr (std::is_void_v<Class>)
        return nullptr;
    else
    {
        static_assert(!std::is_base_of_v<Object, Class>, "Object must be a public base, and only once");
        if constexpr (std::is_polymorphic_v<Class>)
            return dynamic_cast<Object*>(plain);
        else
            return nullptr;
    }
}

/// Owns one count of an object. Of a delegate that may or may not be an Object, it retains those that are.
/// The class may be incomplete except where a pointer is put in.
template <class T> class Ref
{
public:
    Ref() = default;
    Ref(std::nullptr_t) {}
    Ref(T* pointer) : m_pointer(pointer), m_object(objectOf(pointer)) { retain(); }
    Ref(const Ref& other) : m_pointer(other.m_pointer), m_object(other.m_object) { retain(); }
    Ref(Ref&& other) noexcept
        : m_pointer(std::exchange(other.m_pointer, nullptr)), m_object(std::exchange(other.m_object, nullptr))
    {
    }
    template <class U>
    requires std::is_convertible_v<U*, T*> Ref(const Ref<U>& other) : Ref(other.get()) {}
    ~Ref()
    {
        if (m_object)
            m_object->release();
    }
    /// The old object goes last, so its destructor already finds the new one here.
    Ref& operator=(Ref other) noexcept
    {
        std::swap(m_pointer, other.m_pointer);
        std::swap(m_object, other.m_object);
        return *this;
    }

    /// Takes over the count that the caller owns, as in adopt(new T).
    static Ref adopt(T* fresh)
    {
        Ref ref;
        ref.m_pointer = fresh;
        ref.m_object = objectOf(fresh);
        return ref;
    }

    T* get() const { return m_pointer; }
    T* operator->() const { return m_pointer; }
    T& operator*() const { return *m_pointer; }
    operator T*() const { return m_pointer; }

private:
    void retain()
    {
        if (m_object)
            m_object->retain();
    }

    T* m_pointer = nullptr;
    Object* m_object = nullptr;
};

/// Knows whether an object still lives. Made of nothing it is never over.
class Life
{
public:
    Life() = default;
    explicit Life(const Object* object) : m_line(object ? object->lifeline() : nullptr) { hold(); }
    Life(const Life& other) : m_line(other.m_line) { hold(); }
    Life(Life&& other) noexcept : m_line(std::exchange(other.m_line, nullptr)) {}
    ~Life() { letGo(m_line); }
    Life& operator=(Life other) noexcept
    {
        std::swap(m_line, other.m_line);
        return *this;
    }

    /// True from the last release on, or from the end of a plain delete.
    bool isOver() const { return m_line && m_line->over.load(std::memory_order_acquire); }
    bool isOfObject() const { return m_line; }
    bool operator==(const Life& other) const { return m_line == other.m_line; }

private:
    friend class Object;
    static void letGo(Lifeline* line)
    {
        if (line && line->holders.fetch_sub(1, std::memory_order_acq_rel) == 1)
            delete line;
    }
    void hold()
    {
        if (m_line)
            m_line->holders.fetch_add(1, std::memory_order_relaxed);
    }

    Lifeline* m_line = nullptr;
};

/// Points to an object without owning it, and is null once that is gone. A delegate that is no Object must take itself
/// out before it dies. The class may be incomplete except where a pointer is put in.
template <class T> class Weak
{
public:
    Weak() = default;
    Weak(std::nullptr_t) {}
    Weak(T* pointer) : m_life(objectOf(pointer)), m_pointer(pointer) {}
    template <class U>
    requires std::is_convertible_v<U*, T*> Weak(const Ref<U>& ref) : Weak(ref.get()) {}

    T* get() const { return m_life.isOver() ? nullptr : m_pointer; }
    T* operator->() const { return get(); }
    T& operator*() const { return *get(); }
    operator T*() const { return get(); }

private:
    Life m_life;
    T* m_pointer = nullptr;
};

/// Hands out a new object: autoreleased, or null and gone again when its initialisation failed.
template <class T> T* autoreleased(T* fresh, bool initialised = true)
{
    if (!fresh)
        return nullptr;
    if (!initialised)
    {
        fresh->release();
        return nullptr;
    }
    fresh->autorelease();
    return fresh;
}

/// What a static create() returns: a new T after init(...), autoreleased, or null when that failed.
template <class T, class... A> T* make(A&&... arguments)
{
    T* const fresh = new T;
    return autoreleased(fresh, fresh->init(std::forward<A>(arguments)...));
}

/// What is autoreleased while it stands is released at its end. Worker threads need one around each piece of work;
/// the main thread's pool is emptied after each frame. A thread that ends empties its own.
class AutoreleasePool
{
public:
    AutoreleasePool();
    ~AutoreleasePool();
    AutoreleasePool(const AutoreleasePool&) = delete;
    AutoreleasePool& operator=(const AutoreleasePool&) = delete;

    /// Releases what this thread has autoreleased since the innermost pool was made.
    static void drain();

private:
    size_t m_outerMark;
};
}
