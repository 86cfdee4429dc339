/** The part of a list that a request asks for. */
export const PaginationModel = {
  createPagination: ({ page = 1, count = 10 } = {}) => ({ page, count }),
};
