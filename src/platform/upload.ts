/**
 * Posts a form with files and gives the answer's text. The browser writes the content type itself, because only it
 * knows where one part ends.
 */
export async function postForm(address: string, form: FormData, headers?: Record<string, string>) {
  const answer = await fetch(address, { method: 'POST', body: form, headers });
  if (!answer.ok) throw new Error(`The upload was answered with ${answer.status}`);
  return answer.text();
}
