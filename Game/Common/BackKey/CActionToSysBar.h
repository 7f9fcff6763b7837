#pragma once

#include "Engine/Script/ScriptHandler.h"

/// How an object answers the back key by default.
enum ACT_TYPE : int
{
    ActTypeAskObject = 0 ///< by its own respondToBackBtn()
};

/// Added to objects that answer Android's back key while they are on stage.
class CActionToSysBar
{
public:
    static constexpr int closeOnBack = -1; ///< no script function: the object answers by itself
    static constexpr int backIsOff = 0;

    explicit CActionToSysBar(ACT_TYPE type = ActTypeAskObject, bool keyBack = true)
        : m_actionType(type), m_keyBack(keyBack)
    {
    }
    /// Also takes it off the stack.
    virtual ~CActionToSysBar();
    CActionToSysBar(const CActionToSysBar&) = delete;
    CActionToSysBar& operator=(const CActionToSysBar&) = delete;

    /// True: the key was dealt with.
    virtual bool respondToBackBtn() { return true; }

    /// On top of the stack of those who answer.
    void addToInspector();
    void removeFromInspector();

    /// Whether the object answers at all. Scripts ask for it.
    bool getKeyBack() const { return m_keyBack; }
    void setKeyBack(bool answers) { m_keyBack = answers; }
    ACT_TYPE getActionType() const { return m_actionType; }

    /// A script function that answers instead, in place of an earlier one.
    void registerBackFun(int handler);
    void unregisterBackFun();
    /// From now on nothing answers, until a script registers a function.
    void disableScriptFun();
    /// The function's handler id, or closeOnBack, or backIsOff.
    int getScriptFunid() const { return m_function.getId() > 0 ? m_function.getId() : m_withoutFunction; }

private:
    ACT_TYPE m_actionType;
    bool m_keyBack;
    engine::ScriptHandler m_function;
    int m_withoutFunction = closeOnBack;
};
