#pragma once

#include "Game/Common/Phoenix.h"
#include "Game/Common/RCIPtr.h"
#include "Game/Guides/Tutorial/CallbackBase.h"

#include <deque>
#include <sstream>
#include <string>
#include <vector>

class TutorialBase;
class TutorialStep;

/// Runs a tutorial step by step until it ends or fails.
class TutorialService : public Phoenix<TutorialService>
{
public:
    static TutorialService* sharedInstance() { return Instance(); }
    TutorialService();
    ~TutorialService();

    /// False while one runs already.
    static bool start();
    /// Owned from now on.
    void add(TutorialStep* step);
    void execute();
    bool isEmpty() const;
    /// A step is running, and listens to the broadcast channel "tutorial".
    bool isExecuting() const;

    void onSuccess();
    void onFail();
    void onAbort();
    void onExit();
    void onFailStepSuc();
    void onFailStepFail();
    // Owned from now on, and called once
    void regAbortCallback(CallbackBase* callback);
    void regExitCallback(CallbackBase* callback);

    void setTutorialName(const char* name);
    const char* getTutorialName() const { return m_strTutorialName.c_str(); }
    /// Owned from now on.
    void setTutorial(TutorialBase* tutorial);
    TutorialBase* getTutorial() const { return m_pTutorial; }
    void clearTutorial();
    /// Runs when another step fails. Owned from now on.
    void setTutorialFailStep(TutorialStep* step);

    // What the last messages did

    void setCommandIndex(int index);
    int getCommandIndex() const { return m_nCommandIndex; }
    void setCommandAction(const char* action);
    const char* getCommandAction() const { return m_strCommandAction.c_str(); }
    std::string getCommandLog() const;
    void clearCommandLog();

protected:
    void dropFailStep();

    std::deque<RCIPtr<TutorialStep>> m_steps;
    std::vector<RCIPtr<CallbackBase>> m_abortCallbacks;
    std::vector<RCIPtr<CallbackBase>> m_exitCallbacks;
    TutorialStep* m_pFailStep = nullptr; ///< owned
    std::string m_strTutorialName;
    TutorialBase* m_pTutorial = nullptr; ///< owned
    int m_nCommandIndex = 0;
    std::string m_strCommandAction;
    std::stringstream m_commandLog;
};
