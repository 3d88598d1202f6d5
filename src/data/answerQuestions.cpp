/*
 * Loads the quiz questions with their four choices and the right one; every column is kept as
 * text, even the id that serves as key.
 */
#include "data/answerQuestions.h"

namespace {

Table<AnswerData> questions;
const TableFile questionFile("app_answerquestions.csv", questions, [](const Row& row, AnswerData& d) {
    row(0, d.id, d.question, d.choice1, d.choice2, d.choice3, d.choice4, d.daan);
    return d.id;
});

}  // namespace

const Table<AnswerData>& answerquestionsData() { return questions; }
